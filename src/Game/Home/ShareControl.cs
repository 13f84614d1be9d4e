namespace Proj_pavik;

public sealed class ShareControl : RichControlBase<ShareControl>;
