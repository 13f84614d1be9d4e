namespace Ferrox;

/// <summary>Notes on an object which languages its texts come in.</summary>
public sealed class LocalLangLibrary : Component
{
    public LocalELangLibrary localLibrary = LocalELangLibrary.ZH_CN;
}
