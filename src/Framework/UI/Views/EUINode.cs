namespace Ferrox;

/// <summary>The layers of windows, from back to front.</summary>
public enum EUINode
{
    UIMain,
    UIWindow,
    UIPopup,
    UITip,
    UIAlert,
    UIStory,
    UIMessage,
}
