/*
 * Builds a small scene by hand: a camera, and a ship that jumps to the pointer while the mouse
 * button is down. If the bundle, the atlas or the sprite can't be found, the ship has no picture
 * but still moves.
 */
namespace Pavik.Game;

/// <summary>Where the game begins, once the engine runs.</summary>
public static class GameStart
{
    public static void Begin()
    {
        var camera = new SceneObject("Camera").AddComponent<Camera>();
        camera.Transform.Position = new Vector3(0, 0, -10);
        camera.BackgroundColor = new Color(0.02f, 0.03f, 0.1f);

        var ship = new SceneObject("Ship").AddComponent<SpriteRenderer>();
        ship.Sprite = Bundle.Open("uiatlas/battle.spriteatlas.strova3d")?.Load<SpriteAtlas>("Battle")?.GetSprite("PlayerShip");
        ship.AddComponent<FingerFollower>();
    }

    private sealed class FingerFollower : Component
    {
        protected override void OnFrame()
        {
            // The depth of 10 matches the camera's z of -10, which keeps the ship on the plane z =
            // 0.
            if (Input.IsMouseDown && Camera.Main is { } camera)
                Transform.Position = camera.ScreenToWorld(new Vector3(Input.MousePosition, 10));
        }
    }
}
