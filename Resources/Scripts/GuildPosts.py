"""The titles that a guild gives its members, and who holds a post in the castle."""

from Write import notices

notices({
    68: "封号不能重复",
    69: "封号保存成功",
    70: "封号保存失败",
    239: "封号不能为空",
})
