module.exports = require('../../scripts/sideProject')(__dirname);
