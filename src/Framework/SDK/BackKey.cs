namespace VexaSDK;

/// <summary>The key that leads back: it asks whether to leave the program, unless it ends typing.</summary>
internal sealed class BackKey
{
    private const string Name = "Escape";

    private bool wasTyping;

    /// <summary>Once a frame.</summary>
    /// <param name="isIgnored">Somebody else heeds the key.</param>
    public void Check(bool isIgnored)
    {
        // By now the field has seen the key and lost the player's attention.
        if (!isIgnored && !wasTyping && Input.KeyWentDown(Name))
        {
            MsgDispatcher.SendMessage(GlobalEventType.AndroidBackKey);
            SDKToolManager.Instance.ShowExitDialog();
        }

        wasTyping = EventSystem.Current?.Selected?.GetComponent<InputField>() is { IsTyping: true };
    }
}
