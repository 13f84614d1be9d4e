namespace Ferrox;

/// <summary>One entry in a call list of <see cref="UpdateManager"/>.</summary>
internal sealed class UpdateRegistration(int id, UpdateHandle handle)
{
    public int Id { get; } = id;

    public UpdateHandle Handle { get; } = handle;

    /// <summary>It leaves its list before the next frame's calls.</summary>
    public bool IsRemoved { get; set; }
}
