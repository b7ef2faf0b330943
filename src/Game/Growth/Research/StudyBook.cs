namespace Game.Growth;

/// <summary>A tree of studies with the player's progress in it, which is all that gears, pipes and the info window need to know.</summary>
public abstract class StudyBook
{
    public abstract StudyCacheData Tree { get; }

    /// <summary>What studies are paid with.</summary>
    public abstract int Currency { get; }

    /// <summary>The study under way, if one is.</summary>
    public abstract int? RunningID { get; }

    public abstract int GetLevel(int id);

    public abstract bool IsMaxLevel(int id);

    /// <summary>Pays for the study's next level and starts it; false when it cannot.</summary>
    public abstract bool Start(int id);

    public bool IsItemLock(int id)
    {
        foreach (var parent in Tree.GetParentOfID(id))
        {
            if (!IsMaxLevel(parent))
            {
                return true;
            }
        }

        return false;
    }

    public ResearchTableData? GetNextLevel(int id) => Tree.GetLevel(id, GetLevel(id) + 1);

    /// <summary>The id of the study's next level, or -1 at its last.</summary>
    public int GetNextSubID(int id) => Tree.GetSubIDByLevel(id, GetLevel(id) + 1);

    public bool IsAffordable(int id) =>
        GetNextLevel(id) is { } next && !IsItemLock(id) && CoinProxy.GetInstance().GetNumber(Currency) >= next.StudyCost;

    /// <summary>Whether the study calls for its next level, which it may do while another one runs.</summary>
    public virtual bool HasRedpoint(int id) => IsAffordable(id);

    public TreeNode NodeOf(int id)
    {
        var study = Tree.GetStudy(id);
        return new(
            id, study.Line, [.. Tree.GetParentOfID(id)], study.StudyIcon,
            GetLevel(id), Tree.GetMaxLevel(id), IsItemLock(id), HasRedpoint(id));
    }

    /// <summary>What all levels up to this one add together.</summary>
    public float GetValue(int id, int level) => Tree.GetLevels(id).Take(level).Aggregate(0f, (sum, row) => sum + row.Value);

    /// <summary>The study's effect in words, with the sum up to a level or that level's own share.</summary>
    public string GetDesc(int id, int level, bool onlyCurLevel)
    {
        var study = Tree.GetStudy(id);
        var value = onlyCurLevel ? Tree.GetLevel(id, level)?.Value ?? 0 : GetValue(id, level);
        return $"{Localization.Format(study.DescKey)} +{study.Format(value)}";
    }
}
