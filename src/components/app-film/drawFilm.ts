/** What is to be seen, and what it was told to do last. */
interface Film {
  src: string
  poster: string | null
  fit: 'contain' | 'cover'
  autoplay: boolean
  loop: boolean
  muted: boolean
  controls: boolean
  /** Fills the screen. */
  whole: boolean
  /** Says where it is. */
  timed: boolean
  isPageShown: boolean
  act: 'play' | 'pause'
  /** How often it was told. */
  acts: number
}

/** Files of the phone itself have short paths. */
const address = (src: string) => (/^_\w+\//.test(src) ? `file://${plus.io.convertLocalFileSystemURL(src)}` : src)

/**
 * Draws a film into a place of the page. What it returns takes each change. The place says "told" for what the film
 * does: the logic may have closed the page by then, and hears only such events without complaint.
 */
export function drawFilm(place: Element) {
  const tell = (detail: object) => place.dispatchEvent(new CustomEvent('told', { detail }))
  const film = document.createElement('video') as HTMLVideoElement & {
    webkitDisplayingFullscreen?: boolean
    webkitEnterFullscreen?: () => void
  }
  let now = {} as Film
  let inSight = true
  let isSeen = true
  /** It plays, or would if it was seen. */
  let goesOn = false

  // It may be missing, and some systems want a tap first.
  const play = () => void film.play()?.catch(() => {})

  function look() {
    if (isSeen === (inSight && now.isPageShown)) return
    isSeen = !isSeen
    if (isSeen) return goesOn && play()
    goesOn = !film.paused || (now.autoplay && (now.muted || !film.played.length))
    film.pause()
  }

  async function fill() {
    try {
      if (film.requestFullscreen) await film.requestFullscreen()
      else film.webkitEnterFullscreen?.()
    } catch {
      // Where the system refuses, it plays in its place.
    }
  }

  film.className = 'drawn'
  film.playsInline = true
  film.setAttribute('controlslist', 'nodownload')
  for (const type of ['play', 'pause', 'ended', 'waiting', 'error']) film.addEventListener(type, () => tell({ type }))
  film.addEventListener('timeupdate', ({ type }) => {
    if (now.timed) tell({ type, currentTime: film.currentTime, duration: film.duration })
  })
  film.addEventListener('playing', () => {
    // A wide one turns when it fills the screen.
    const videoFullscreen = film.videoWidth > film.videoHeight ? 'landscape' : 'auto'
    plus.webview.currentWebview().setStyle({ videoFullscreen })
    if (now.whole) void fill()
  })
  const fills = () => document.fullscreenElement === film || film.webkitDisplayingFullscreen === true
  for (const type of ['fullscreenchange', 'webkitendfullscreen'])
    film.addEventListener(type, () => fills() || tell({ type: 'leave' }))
  place.append(film)

  // The oldest iPhones lack it.
  if ('IntersectionObserver' in window)
    new IntersectionObserver(changes => {
      // A busy page tells of several at once, the newest last.
      inSight = changes[changes.length - 1].isIntersecting || fills()
      look()
    }).observe(film)

  return (next: Film) => {
    const { src, muted, acts = 0 } = now
    now = next
    const { autoplay, loop, controls, poster, fit } = next
    Object.assign(film, { autoplay, loop, controls })
    // From then on people turn the sound on and off.
    if (next.muted !== muted) film.muted = next.muted
    film.style.objectFit = fit
    if (poster) film.poster = poster
    // Who only reads does not pay for the film.
    film.preload = poster ? 'none' : 'metadata'
    if (next.src !== src) film.src = address(next.src)
    look()
    if (next.acts === acts) return
    goesOn = next.act === 'play'
    if (!goesOn) film.pause()
    else if (isSeen) play()
  }
}
