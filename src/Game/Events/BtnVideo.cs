namespace Proj_pavik;

/// <summary>A button that gives something for watching a video. As long as none can be played, it stays hidden, whoever wants to show it.</summary>
[StandIn("advertisements")]
public sealed class BtnVideo : Button
{
    /// <param name="onResult">Called with whether the video was watched to its end.</param>
    /// <param name="onClick">Called before it begins.</param>
    public void newAddVideoPlayCallBack(Action<bool> onResult, Action? onClick = null, string firstReport = "", string secondReport = "") { }

    /// <param name="videoId">The row that says when the offer stands.</param>
    public void ResetVideoBtnData(int videoId) { }

    /// <param name="key">A text's key.</param>
    public void SetText(string key) { }

    public void SetShown(bool isWanted) => SceneObject.SetActive(false);
}
