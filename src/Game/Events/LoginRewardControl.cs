namespace Proj_pavik;

public sealed class LoginRewardControl : RichControlBase<LoginRewardControl>;
