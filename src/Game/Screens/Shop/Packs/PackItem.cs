namespace Proj_pavik.UI.MainMenu;

/// <summary>The base of cells that show a <see cref="DailyPack"/>, with a button that plays a video for it.</summary>
public abstract class PackItem(string videoButton) : BaseItem
{
    private Action? changedCallback;

    protected DailyPack Pack { get; private set; } = null!;

    /// <param name="onChanged">Called when the player has taken the pack, or when a video has counted for it.</param>
    public void InitItem(int packId, Action onChanged)
    {
        Pack = DailyPackDictionary.GetParam(packId)!;
        changedCallback = onChanged;
        Get<BtnVideo>(videoButton).newAddVideoPlayCallBack(ClaimForVideo, firstReport: $"{packId}", secondReport: "1");
        Refresh();
    }

    protected void NotifyChanged()
    {
        if (!m_isDispose)
            changedCallback?.Invoke();
    }

    private void ClaimForVideo(bool isWatched)
    {
        if (!isWatched)
            return;
        DailyPackControl.I.OnPackVideoWatched(Pack);
        NotifyChanged();
    }
}
