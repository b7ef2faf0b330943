/// <summary>The manor's ladder of challenges.</summary>
public interface IManorMode
{
    int ChallengedLevel { get; set; }

    /// <summary>Notes that the player has taken part in this period.</summary>
    void SetAction();
}
