namespace Proj_pavik.UI.MainMenu;

/// <summary>A pack of the pilots' store.</summary>
public sealed class PilotPackItem : PackStoreItem<PilotStoreControl>;
