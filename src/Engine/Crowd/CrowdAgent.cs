/*
 * Holds one agent's state by value; changing a copy leaves the original unchanged.
 */
namespace Pavik.Engine;

internal struct CrowdAgent
{
    public int Id;
    public CrowdAgentSettings Settings;
    public Vector2 Position;
    public Vector2 Velocity;
    public Vector2 PreferredVelocity;
    public Vector2 NextVelocity;
}
