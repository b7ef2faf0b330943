namespace Protocol;

/// <summary>What everybody may see of a union.</summary>
public sealed class UnionBaseInfo
{
    public const string NoUnion = "-1";
    public const int OpenToAll = 0;

    public string Id { get; set; } = "";
    public int Lv { get; set; }
    public int Exp { get; set; }
    public int PeopleNumber { get; set; }
    public string Name { get; set; } = "";
    public int Icon { get; set; }
    public string Notice { get; set; } = "";

    /// <summary>Whether a member wrote it; otherwise it may be a text key, which everybody reads in their own language.</summary>
    public bool HasOwnNotice { get; set; }

    /// <summary><see cref="OpenToAll"/>, or 1 when an officer decides.</summary>
    public int AddCondition { get; set; }

    public int LevelCondition { get; set; }

    /// <summary>How the asker stands with it.</summary>
    public UnionAddState AddState { get; set; }

    public int ModNameCnt { get; set; }
}
