using Google.Protobuf;

namespace CommonGameModule.User;

/// <summary>Accepts the settings of the player's role, but sends nothing, because this game's server does not store them.</summary>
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
