namespace VexaSDK;

/// <summary>The SDK of another platform than the native one; what it leaves out does nothing and answers nothing, 0 or false.</summary>
public abstract partial class ISDK
{
    public virtual void CleanAllFileCache() { }

    public virtual void WebGlSetStringSync(string key, string value) { }

    public virtual string? WebGlGetStringSync(string key, string? defaultValue) => defaultValue;
}
