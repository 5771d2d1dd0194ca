// Set up for every browser test file; see test/app.tsx for starting the app with its own sandbox.
