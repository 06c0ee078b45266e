/*
 * Registers the upload route and hands back the map it fills, from which the server answers
 * requests for uploaded files. Apart from an unknown folder, refusals come with HTTP status 200
 * and the code 500 in the text.
 */
import type { FastifyInstance } from 'fastify'

/**
 * Serves as the list of accepted types and as the source of the file ending.
 */
const kinds: Record<string, string> = {
  'image/png': 'png',
  'image/jpeg': 'jpg',
  'image/webp': 'webp',
  'image/gif': 'gif',
  'video/mp4': 'mp4',
  'video/quicktime': 'mov',
  'audio/mpeg': 'mp3',
}
const folders = ['user', 'admin', 'dynamics']
const largestUpload = 40 * 1024 * 1024

/** Takes files as the app sends them and keeps them in memory for as long as the server runs. */
export function takeUploads(server: FastifyInstance) {
  const kept = new Map<string, { type: string; bytes: Buffer }>()

  server.post('/files/upload/:folder', async (request, reply) => {
    const { folder } = request.params as { folder: string }
    if (!folders.includes(folder)) return reply.code(404).send({ code: 404, msg: '没有这个上传目录' })
    // The answer is JSON that callers parse themselves.
    reply.type('text/plain; charset=utf-8')
    const refuse = (msg: string) => JSON.stringify({ code: 500, msg, data: null })
    const file = request.isMultipart() ? await request.file({ limits: { fileSize: largestUpload } }) : undefined
    if (file?.fieldname !== 'file') return refuse('请选择要上传的文件')
    const ending = kinds[file.mimetype]
    if (!ending) {
      // The unread file has to be drained, or the request may never finish.
      file.file.resume()
      return refuse('只支持图片和视频')
    }
    // Reading fails once the file exceeds the limit. An empty file still gives a buffer and is
    // kept.
    const bytes = await file.toBuffer().catch(() => undefined)
    if (!bytes) return refuse('文件太大，请压缩后再上传')
    // Nothing is awaited between counting and storing, so two uploads cannot get the same number.
    const path = `upload/${folder}/${String(kept.size + 1).padStart(6, '0')}.${ending}`
    kept.set(path, { type: file.mimetype, bytes })
    return JSON.stringify({
      code: 200,
      msg: '成功',
      data: { resutlt: `${request.protocol}://${request.host}/files/${path}` },
    })
  })

  return kept
}
