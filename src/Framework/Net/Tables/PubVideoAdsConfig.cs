namespace CommonGameModule;

/// <summary>A place in the game where the server rewards a watched video.</summary>
public sealed class PubVideoAdsConfig : BaseConfig
{
    public int id;
    public string moduleName = "";
    public int func;
    public int args;

    public override object UniqueID => id;
}
