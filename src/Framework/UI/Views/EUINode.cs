namespace Ferrox;

/// <summary>The layers that windows stand on, from back to front.</summary>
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
