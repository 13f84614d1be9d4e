namespace VexaSDK;

/// <summary>Handles the back key. It asks whether to leave the program, unless the key only ends typing in an input field.</summary>
internal sealed class BackKeyHandler
{
    private const string KeyName = "Escape";

    private bool wasTyping;

    /// <summary>To be called once in each frame.</summary>
    /// <param name="isIgnored">Whether other code handles the key.</param>
    public void Update(bool isIgnored)
    {
        // wasTyping is the state of the last frame: if the key ends typing, the input field has already lost the focus in this frame.
        if (!isIgnored && !wasTyping && Input.KeyWentDown(KeyName))
        {
            MsgDispatcher.SendMessage(GlobalEventType.AndroidBackKey);
            SDKToolManager.Instance.ShowExitDialog();
        }

        wasTyping = EventSystem.Current?.SelectedObject?.GetComponent<InputField>() is { IsTyping: true };
    }
}
