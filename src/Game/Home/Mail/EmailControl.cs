namespace Proj_pavik;

public sealed class EmailControl : RichControlBase<EmailControl>;
