namespace Ferrox;

/// <summary>A callback that is registered with <see cref="UpdateManager"/>.</summary>
internal sealed class UpdateRegistration(int id, UpdateHandle handle)
{
    public int Id { get; } = id;

    public UpdateHandle Handle { get; } = handle;

    /// <summary>Whether the callback was removed. It is taken out of the list before the next frame's calls.</summary>
    public bool IsRemoved { get; set; }
}
