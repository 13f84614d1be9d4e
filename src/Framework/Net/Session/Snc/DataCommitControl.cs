using Google.Protobuf;

namespace CommonGameModule.User;

/// <summary>Where settings of the player's role would be committed; this game's server keeps none, so nothing is sent.</summary>
public sealed class DataCommitControl : ControlBase<DataCommitControl>, IControl
{
    public bool ActiveUpdate { get; set; }

    public void OnInit() { }

    public void Updata(float elapsed, float realElapsed) { }

    public void OnDispose() { }

    public void Clear() { }

    public void Save() { }

    /// <returns>Always true.</returns>
    public bool Send_CS_LOBBY_ROLE_DATA_SETTINGS_UPDATE<T>(T settings) where T : IMessage => true;
}
