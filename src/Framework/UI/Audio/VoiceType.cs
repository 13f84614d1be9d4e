namespace Ferrox;

/// <summary>What the player turns up and down as one.</summary>
public enum VoiceType
{
    Music = 1,
    Sound = 2,
}
