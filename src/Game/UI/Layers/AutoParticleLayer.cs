namespace Proj_pavik;

/// <summary>For particles, and any other renderer within a window.</summary>
public sealed class AutoParticleLayer : AutoLayer<Renderer>;
