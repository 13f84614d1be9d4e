namespace CommonGameModule.Login;

/// <summary>A button that shows the age rating of the game, where the law requires it.</summary>
public sealed class UnderAgeLimitLevel : Component
{
    private const int PlatformInfoPageVersion = 2;

    public Button? m_button;

    /// <summary>The button's pictures for the ages of 8, 12 and 16 years, in this order.</summary>
    public Sprite[] imgs = [];

    protected override void OnStarted()
    {
        if (m_button is null)
        {
            CLog.Warning("SDK:适龄提醒按钮未找到");
            return;
        }

        if (imgs.Length < 3)
        {
            CLog.Warning("SDK:适龄提醒所需的按钮图不全");
            return;
        }

        var level = SDKToolManager.Instance.GetAppInfoPageVersion() == PlatformInfoPageVersion ? 0 : AppUserManager.Instance.GetUnderAgeLimitLevelStatic();
        if (level == 0)
        {
            CLog.Log("SDK:适龄提醒返回值是0，隐藏适龄提醒按钮");
            m_button.SceneObject.SetActive(false);
            return;
        }

        if (m_button.GetComponent<Image>() is { } image)
            image.Sprite = imgs[level switch { 16 => 2, 12 => 1, _ => 0 }];
        m_button.AddClick(AppUserManager.Instance.ShowEligibleAgeAlertStatic);
    }
}
