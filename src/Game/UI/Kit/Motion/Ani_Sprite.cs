namespace Proj_pavik;

/// <summary>Plays the sprite of the same object as an animation: its pictures are shown row by row. The material needs the shader "SpriteSheet".</summary>
public sealed class Ani_Sprite : Component
{
    public bool _loop;
    public int _Col = 5;
    public int _Row = 5;

    /// <summary>The speed of the animation, in pictures per second.</summary>
    public float _speed = 30;

    /// <inheritdoc cref="Ani_ResSetTime.Scale"/>
    public Vector2 Scale = new(0.9f, 1.1f);

    public float ScaleFac = 1;

    public void SetNormalValue()
    {
        if (GetComponent<SpriteRenderer>() is not { } renderer)
            return;
        Ani_ResSetTime.RandomizeRotationAndScale(Transform, Scale, ScaleFac);
        renderer.ShaderValues.SetFloat("_UseLoop", _loop ? 1 : 0);
        renderer.ShaderValues.SetFloat("_Rows", _Row);
        renderer.ShaderValues.SetFloat("_Cols", _Col);
        renderer.ShaderValues.SetFloat("_Speed", _speed);
        SetTime();
    }

    /// <summary>Starts the animation again.</summary>
    public void SetTime() => GetComponent<SpriteRenderer>()?.ShaderValues.SetFloat("_StartTime", Time.SecondsSinceSceneLoad);

    protected override void OnEnabled() => SetNormalValue();
}
