namespace Pavik.Engine;

/// <summary>The values that are the same for all particles created in one step.</summary>
/// <param name="ParticleSpaceMatrix">The matrix that converts points from the system's space to that of its particles.</param>
/// <param name="SystemVelocity">How the system moves in a second.</param>
/// <param name="Color">The colour of all these particles; if this is null, each one gets a random colour from the settings.</param>
internal readonly record struct ParticleEmission(Matrix4x4 ParticleSpaceMatrix, Vector3 SystemVelocity, Vector2 SpeedRange, Color? Color);
