namespace Protocol;

/// <summary>One faction of a bloc war.</summary>
public sealed class BlocGroupInfo : IComparable<BlocGroupInfo>
{
    public int Id { get; set; }

    /// <summary>The server's key of the faction in this war.</summary>
    public string UUID { get; set; } = "";

    /// <summary>The energy that its members have donated, by attribute.</summary>
    public Dictionary<int, int> Attributes { get; set; } = [];

    public int Score { get; set; }

    /// <summary>The lowest score comes first.</summary>
    public int CompareTo(BlocGroupInfo? other) => Score.CompareTo(other?.Score ?? 0);
}
