namespace Protocol;

/// <summary>How the ids of the mails begin that bring the arena's prizes.</summary>
public static class ArenaMail
{
    public const string Day = "arena-day-";
    public const string Season = "arena-season-";
}
