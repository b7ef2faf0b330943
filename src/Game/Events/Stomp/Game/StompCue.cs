namespace Game.Events.Stomp;

/// <summary>Something that has happened on the field and wants to be seen and heard.</summary>
public enum StompCue
{
    Entered,
    Leapt,
    Landed,
    Hurt,
    Toppled,
    GotIn,
    Spiked,
    Blast,
    Repaired,
}
