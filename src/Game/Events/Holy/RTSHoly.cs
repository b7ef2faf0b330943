namespace Game.Events.Holy;

/// <summary>The sanctuary's save; every run of a themed activity keeps one of its own as well.</summary>
public sealed partial class RTSHoly : ArchivesModelBase
{
    public partial int Level { get; set; }
    public partial int Stage { get; set; }

    /// <summary>The spirit in each slot, 0 for none.</summary>
    public partial KwdList<int> Presence { get; set; }

    public partial KwdList<RTSMystic> AllMystic { get; set; }

    /// <summary>Which checkpoints of the summon's score track are claimed.</summary>
    public partial KwdList<bool> DrawRewards { get; set; }

    public partial bool IsFirstDraw { get; set; }
    public partial bool IsFreeDraw { get; set; }
    public partial int WishPieceId { get; set; }
    public partial KwdDictionary<int, int> SynergyLevels { get; set; }

    /// <summary>Used only by a theme, like <see cref="RedSet"/>.</summary>
    public partial bool RedPoint { get; set; }

    public partial KwdDictionary<int, bool> RedSet { get; set; }

    /// <summary>Appends a blank record for each of the spirits that has none.</summary>
    public void AddMissingMystics(IEnumerable<int> ids)
    {
        foreach (var id in ids.Except(AllMystic.Select(saved => saved.Id)).ToList())
        {
            AllMystic.Add(new RTSMystic { Id = id, Level = 1 });
        }
    }
}
