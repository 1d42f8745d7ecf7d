/**
 * Joins the command-line arguments into an operator path, posts to it and prints the answer.
 */
const [command, ...values] = process.argv.slice(2)
const port = process.env.PORT ?? 5173
const reply = await fetch(`http://127.0.0.1:${port}/operator/${[command, ...values].join('/')}`, {
  method: 'POST',
})
console.log(await reply.text())
