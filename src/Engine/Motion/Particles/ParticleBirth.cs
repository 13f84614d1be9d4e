namespace Pavik.Engine;

/// <summary>What all particles born in one step share.</summary>
/// <param name="Place">Takes the system's space to that of its particles.</param>
/// <param name="Movement">How the system moves in a second.</param>
/// <param name="Color">None lets each pick its own.</param>
internal readonly record struct ParticleBirth(Matrix4x4 Place, Vector3 Movement, Vector2 Speed, Color? Color);
