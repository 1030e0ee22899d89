"""Joining a guild, and founding one."""

from Write import notices

notices({219: "行会创建失败", 220: "行会创建成功！"})
