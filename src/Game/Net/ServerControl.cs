namespace Proj_pavik;

public sealed class ServerControl : RichControlBase<ServerControl>;
