namespace VexaSDK;

/// <content>Advertisements that the platform shows on top of a panel of a window.</content>
public sealed partial class AdsManager
{
    private const int InformationFlowscene = 2;
    private const int InformationFlowID = 99;
    private const int None = -1;
    private const int AdvertRemovedResult = 3;
    private const float AdvertReopenDelaySeconds = 0.2f;

    private int[] TitleColor = [0, 0, 0];
    private int[] ActionBackgroundColor = [0, 0, 0];
    private int[] ActionColor = [0, 0, 0];
    private int currInformationFlowId = None;
    private FeedAdvertPanel? feedPanel;

    /// <summary>Sets the colours of the title, of the button and of the button's text, each as red, green and blue.</summary>
    public void SetInformationFlowUIColor(
        int titleRed, int titleGreen, int titleBlue, int backgroundRed, int backgroundGreen, int backgroundBlue, int actionRed, int actionGreen, int actionBlue)
    {
        TitleColor = [titleRed, titleGreen, titleBlue];
        ActionBackgroundColor = [backgroundRed, backgroundGreen, backgroundBlue];
        ActionColor = [actionRed, actionGreen, actionBlue];
    }

    /// <summary>Shows an advertisement on top of a panel whose parts have the usual names and places.</summary>
    /// <returns>The advertisement's number; -1 if there is none.</returns>
    public int ShowInformationFlow(RectTransform root) => ShowFeedAdvert(FeedAdvertPanel.FromHierarchy(root, InformationFlowscene));

    /// <summary>Shows an advertisement on top of a panel whose parts have outlets.</summary>
    /// <inheritdoc cref="ShowInformationFlow"/>
    public int ShowInformationFlowNew(RectTransform root, int SceneId) => ShowFeedAdvert(FeedAdvertPanel.FromOutlets(root, SceneId));

    /// <param name="id">-1 does nothing; any other number removes the advertisement that is on the screen.</param>
    public void RemoveInformationFlow(int id)
    {
        if (id < 0)
            return;
        CLog.AdsLog($"Ads:InformationFlow====移除信息流[{currInformationFlowId}]");
        RemoveAdsWidgetStatic(currInformationFlowId);
        currInformationFlowId = None;
    }

    /// <summary>Moves the advertisement to the panel's new place after a change of the screen.</summary>
    public async void NotifyScreenSizeChanged()
    {
        if (currInformationFlowId < 0 || feedPanel is null)
        {
            CLog.AdsLog("Ads:InformationFlow====信息流还没有显示，不用处理分辨率变化导致信息流错位问题");
            return;
        }

        await Wait.Seconds(AdvertReopenDelaySeconds);
        CLog.AdsLog($"Ads:InformationFlow====屏幕分辨率发生变化,关闭信息流。重新打开一次 Screen.height[{Screen.Height}] Screen.width[{Screen.Width}]");
        RemoveInformationFlow(currInformationFlowId);
        if (feedPanel.Root.IsAlive())
            ShowFeedAdvert(feedPanel);
    }

    /// <summary>Called by the native side with whether the advertisement at the end of a game was shown or removed.</summary>
    public void requestGameOverBigAdsCallback(string data)
    {
        CLog.AdsLog("Ads:requestGameOverBigAdsCallback" + data);
        if (currInformationFlowId < 0)
        {
            CLog.AdsLog("Ads:请求移除信息流失败，信息流ID为小于0");
            return;
        }

        if (Util.DataParse(data).GetNumber("result") != AdvertRemovedResult)
        {
            feedPanel?.Snowflake?.SetActive(false);
            return;
        }

        feedPanel?.ShowWithoutAdvert();
        RemoveInformationFlow(currInformationFlowId);
    }

    /// <summary>Returns the rectangle's left, top, width and height in pixels, from the upper left of the screen.</summary>
    private static int[] CalculationPlatformRect(RectTransform rect)
    {
        var corners = rect.GetRect4ScreenPointPoint(FerroxEntry.GetModule<UIModule>().UICamera!);
        return [(int)corners[0].X, (int)(Screen.Height - corners[0].Y), (int)(corners[2].X - corners[0].X), (int)(corners[0].Y - corners[1].Y)];
    }

    private int ShowFeedAdvert(FeedAdvertPanel shown)
    {
        feedPanel = shown;
        shown.Snowflake?.SetActive(false);
        var status = IsOpenRemoveAds_Override() ? 0 : GetAdsStatusStatic(shown.SceneId, InformationFlowID);
        CLog.AdsLog("Ads:信息流状态=====" + status);
        switch (status)
        {
            case 0:
                shown.ShowWithoutAdvert();
                return None;
            case 1:
                shown.SetVisibleParts(hasPicture: false, hasMask: true, hasFooter: false, hasOwnContent: false);
                break;
            case 2:
                shown.SetVisibleParts(hasPicture: false, hasMask: true, hasFooter: true, hasOwnContent: false);
                break;
            case 3:
                shown.SetVisibleParts(hasPicture: true, hasMask: false, hasFooter: true, hasOwnContent: true);
                break;
        }

        var root = CalculationPlatformRect(shown.Root);
        var picture = CalculationPlatformRect(shown.Picture);
        var footer = CalculationPlatformRect(shown.Footer);
        foreach (var part in (int[][])[picture, footer])
        {
            part[0] -= root[0];
            part[1] -= root[1];
        }

        currInformationFlowId = ShowAdsStatic(shown.SceneId, InformationFlowID, root, picture, footer, TitleColor, ActionBackgroundColor, ActionColor);
        return currInformationFlowId;
    }
}
