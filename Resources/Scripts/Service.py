"""What players write to those who make the game."""

from Write import notices

notices({
    44: "请先写下您的建议",
    184: "内容不能为空，也不能超过85个汉字",
    185: "已经提交，请等待GM回复",
})
