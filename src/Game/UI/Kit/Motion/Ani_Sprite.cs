namespace Proj_pavik;

/// <summary>Plays the sprite beside it as a sheet of pictures, row by row; its material has the shader "SpriteSheet".</summary>
public sealed class Ani_Sprite : Component
{
    public bool _loop;
    public int _Col = 5;
    public int _Row = 5;

    /// <summary>Pictures a second.</summary>
    public float _speed = 30;

    /// <inheritdoc cref="Ani_ResSetTime.Scale"/>
    public Vector2 Scale = new(0.9f, 1.1f);

    public float ScaleFac = 1;

    public void SetNormalValue()
    {
        if (GetComponent<SpriteRenderer>() is not { } renderer)
            return;
        Ani_ResSetTime.Vary(Transform, Scale, ScaleFac);
        renderer.Values.SetFloat("_UseLoop", _loop ? 1 : 0);
        renderer.Values.SetFloat("_Rows", _Row);
        renderer.Values.SetFloat("_Cols", _Col);
        renderer.Values.SetFloat("_Speed", _speed);
        SetTime();
    }

    /// <summary>Begins anew.</summary>
    public void SetTime() => GetComponent<SpriteRenderer>()?.Values.SetFloat("_StartTime", Time.SinceSceneLoaded);

    protected override void OnEnabled() => SetNormalValue();
}
