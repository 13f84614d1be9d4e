namespace Ferrox;

/// <summary>The kinds of sounds for which the player sets separate volumes.</summary>
public enum VoiceType
{
    Music = 1,
    Sound = 2,
}
