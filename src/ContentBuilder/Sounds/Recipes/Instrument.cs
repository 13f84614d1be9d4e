namespace Pavik.ContentBuilder;

/// <summary>Tones that play as one, and what happens to them on the way to the ear.</summary>
[TemplateRecord]
internal class Instrument
{
    public string Name = "";
    public List<Tone> Tones = [];

    /// <summary>The lowest note that it takes for a chord.</summary>
    public int Lowest = 48;

    /// <summary>Seconds that a note takes to die away once it is let go.</summary>
    public float Release = 0.05f;

    /// <summary>Seconds that it slides from one note to the next when they touch.</summary>
    public float Glide;

    /// <summary>Decibels into a soft limit, which makes it rougher and fuller.</summary>
    public float Drive;

    /// <summary>Hertz; what lies below makes room for others.</summary>
    public float LowCut = 20;

    /// <summary>Decibels.</summary>
    public float Volume;

    /// <summary>From -1 for the left to 1 for the right.</summary>
    public float Pan;

    /// <summary>How far it makes way for each beat of the drum that leads, from 0 to 1.</summary>
    public float Pump;

    /// <summary>The volume of the first repetition.</summary>
    public float Echo;

    /// <summary>Beats between repetitions.</summary>
    public float EchoTime = 0.75f;

    /// <summary>The volume of each repetition against the one before.</summary>
    public float EchoFeedback = 0.4f;

    /// <summary>The volume of the room around it.</summary>
    public float Room;

    /// <summary>Seconds that the room goes on sounding.</summary>
    public float RoomTime = 1.5f;
}
