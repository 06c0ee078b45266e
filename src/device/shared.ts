/*
 * Turns `uni` calls into the port's callbacks: what a call returns is unpacked into plain values,
 * and most failures pass through `failing`, which sorts the platform's words into a `Reason`. No
 * method keeps state or uses `this`, which lets `web.ts` take single ones out of the object.
 */
import type { DevicePort } from './port'
import { failing } from './reason'

/** The services that phone and browser answer in the same way. */
export const shared = {
  call(phone) {
    uni.makePhoneCall({ phoneNumber: phone, fail: ({ errMsg = '' }) => console.info('no call:', errMsg) })
  },
  choosePictures({ count, from = ['album', 'camera'] }, got, failed) {
    uni.chooseImage({
      count,
      sourceType: from,
      sizeType: ['original', 'compressed'],
      // The runtime's type allows one path or a list; `concat` makes an array of either.
      success: ({ tempFilePaths }) => got(([] as string[]).concat(tempFilePaths)),
      fail: failing(failed),
    })
  },
  chooseVideo(got, failed) {
    uni.chooseVideo({
      sourceType: ['album', 'camera'],
      success: ({ tempFilePath, duration }) => got(tempFilePath, duration),
      fail: failing(failed),
    })
  },
  previewPictures(urls, current = 0) {
    uni.previewImage({ urls, current })
  },
  upload(url, path, form, done, failed, sent) {
    const task = uni.uploadFile({
      url,
      filePath: path,
      name: 'file',
      formData: form,
      // An HTTP error lands here too, since the server did answer: a 500 becomes "fail" with "HTTP
      // 500".
      success: ({ statusCode, data }) => (statusCode === 200 ? done(data) : failed('fail', `HTTP ${statusCode}`)),
      fail: failing(failed),
    })
    if (sent) task.onProgressUpdate(({ progress }) => sent(progress))
  },
  download(url, done, failed) {
    uni.downloadFile({
      url,
      success: ({ statusCode, tempFilePath }) =>
        statusCode === 200 ? done(tempFilePath) : failed('fail', `HTTP ${statusCode}`),
      fail: failing(failed),
    })
  },
  copyText(text, copied) {
    uni.setClipboardData({ data: text, success: copied })
  },
} satisfies Partial<DevicePort>
