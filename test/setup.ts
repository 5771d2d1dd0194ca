/** The page as public/index.html makes it: what is drawn fills the screen. */
const style = document.createElement('style');
style.textContent = `
  html, body, body > div { height: 100%; margin: 0; }
  body > div { display: flex; }
`;
document.head.append(style);
