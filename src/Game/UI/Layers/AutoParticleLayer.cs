namespace Proj_pavik;

/// <summary>Keeps particles, or any other renderer, just above or below the window that contains them.</summary>
public sealed class AutoParticleLayer : AutoLayer<Renderer>;
