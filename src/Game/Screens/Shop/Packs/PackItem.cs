namespace Proj_pavik.UI.MainMenu;

/// <summary>The base of cells that show a row of <see cref="DailyPack"/>, which a video can be watched for.</summary>
public abstract class PackItem(string videoButton) : BaseItem
{
    private Action? changed;

    protected DailyPack Pack { get; private set; } = null!;

    /// <param name="onChanged">Is called once the pack was taken, or a video has counted for it.</param>
    public void InitItem(int packId, Action onChanged)
    {
        (Pack, changed) = (DailyPackDictionary.GetParam(packId)!, onChanged);
        Get<BtnVideo>(videoButton).newAddVideoPlayCallBack(TakeForVideo, firstReport: $"{packId}", secondReport: "1");
        Refresh();
    }

    protected void TellChange()
    {
        if (!m_isDispose)
            changed?.Invoke();
    }

    private void TakeForVideo(bool isWatched)
    {
        if (!isWatched)
            return;
        DailyPackControl.I.TakeForVideo(Pack);
        TellChange();
    }
}
