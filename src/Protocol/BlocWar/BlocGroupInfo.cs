namespace Protocol;

/// <summary>One faction of a bloc war.</summary>
public sealed class BlocGroupInfo
{
    public int Id { get; set; }

    /// <summary>The energy that its members have donated, by attribute.</summary>
    public Dictionary<int, int> Attributes { get; set; } = [];

    public int Score { get; set; }
}
