module.exports = require('../../scripts/bundler')(__dirname);
