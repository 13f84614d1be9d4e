namespace VexaSDK;

/// <summary>Lets developers open their console in a build for players, with five taps within a second near the upper or lower edge.</summary>
internal sealed class TestModeTapDetector
{
    private const int RequiredTapCount = 5;
    private const float TapWindowSeconds = 1;
    private const float EdgeHeight = 100;

    private int tapCount;
    private float deadline;

    /// <summary>To be called once in each frame.</summary>
    public void DetectTaps()
    {
        if (Input.Touches is not [{ Phase: TouchPhase.Began } touch, ..])
            return;
        if (Time.UnscaledSeconds >= deadline)
            tapCount = 0;
        if (touch.Position.Y > EdgeHeight && touch.Position.Y < Screen.Height - EdgeHeight)
        {
            tapCount = 0;
            return;
        }

        if (tapCount == 0)
            deadline = Time.UnscaledSeconds + TapWindowSeconds;
        tapCount++;
        if (tapCount < RequiredTapCount)
            return;
        tapCount = 0;
        CLog.ReleaseLog("触发测试模式：");
        MsgDispatcher.SendMessage(GlobalEventType.AppChangeTestMode, 1);
    }
}
