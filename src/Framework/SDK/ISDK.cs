namespace VexaSDK;

/// <summary>The SDK of a platform that replaces the native one. Methods that a subclass does not override do nothing and return null, 0 or false.</summary>
public abstract partial class ISDK
{
    public virtual void CleanAllFileCache() { }

    public virtual void WebGlSetStringSync(string key, string value) { }

    public virtual string? WebGlGetStringSync(string key, string? defaultValue) => defaultValue;
}
