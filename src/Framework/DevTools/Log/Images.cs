namespace CommonGameModule.Debugger;

/// <summary>The pictures of the log's window.</summary>
public sealed class Images : DataAsset
{
    public Sprite? clearImage;
    public Sprite? collapseImage;
    public Sprite? clearOnNewSceneImage;
    public Sprite? showTimeImage;
    public Sprite? showSceneImage;
    public Sprite? showMemoryImage;
    public Sprite? showFpsImage;
    public Sprite? saveLogsImage;
    public Sprite? copyImage;
    public Sprite? logImage;
    public Sprite? warningImage;
    public Sprite? errorImage;

    /// <summary>The background of a button.</summary>
    public Sprite? barImage;

    /// <summary>The background of a button while it is pressed or switched on.</summary>
    public Sprite? button_activeImage;

    public Sprite? even_logImage;
    public Sprite? odd_logImage;
    public Sprite? selectedImage;
}
