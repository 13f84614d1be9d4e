namespace Proj_pavik;

public sealed class UserItemControl : RichControlBase<UserItemControl>;
