using static Game.Events.Fair.ActivityThemeSummonTableData;

namespace Game.Events.Fair;

public sealed partial class RTSActivityThemeSummonData : ArchivesModelBase
{
    public partial int StageID { get; set; } = 1;

    /// <summary>The rows drawn in the present stage.</summary>
    public partial KwdList<int> AwardIDList { get; set; }

    /// <summary>The highest level drawn of each partner; the next two hold the same for relics and skills.</summary>
    public partial KwdDictionary<int, int> PartnerDic { get; set; }

    public partial KwdDictionary<int, int> RemainDic { get; set; }
    public partial KwdDictionary<int, int> SkillDic { get; set; }
    public partial int TotalTimes { get; set; }

    /// <summary>Notes a draw; false for a row that has been drawn in this stage.</summary>
    public bool AddAwardID(int awardID)
    {
        if (AwardIDList.Contains(awardID))
        {
            return false;
        }

        AwardIDList.Add(awardID);
        TotalTimes++;
        return true;
    }

    /// <summary>A lower level than the one known changes nothing.</summary>
    public void SaveTalentIDWithMaxLv(AwardType type, int id, int level)
    {
        if (GetTalentIDWithMaxLv(type) is { } talents)
        {
            talents[id] = Math.Max(talents.GetValueOrDefault(id), level);
        }
    }

    /// <summary>The highest level drawn of each partner, relic or skill; null for the other types.</summary>
    public KwdDictionary<int, int>? GetTalentIDWithMaxLv(AwardType type) => type switch
    {
        AwardType.Partner => PartnerDic,
        AwardType.Remains => RemainDic,
        AwardType.Skill => SkillDic,
        _ => null,
    };
}
