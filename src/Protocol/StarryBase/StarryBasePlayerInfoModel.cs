namespace Protocol;

/// <summary>One player's entry in a room. An occupation lasts from its start until it is settled, also after its star was lost.</summary>
public sealed class StarryBasePlayerInfoModel : HeadInfo
{
    public string UserId { get; set; } = "";

    /// <summary>The player's fighting capacity.</summary>
    public FightData? FightData { get; set; }

    /// <summary>The power of the defending team.</summary>
    public FightData? RoleFightData { get; set; }

    public ItemData[] RoleDatas_protect { get; set; } = [];
    public ItemData[] RoleDatas_attack { get; set; } = [];
    public FightInfo? StoryFight { get; set; }

    /// <summary>The player with the defending team; only they and the server need it.</summary>
    public PlayerInfo? StoryPlayerInfo { get; set; }

    public bool Vip { get; set; }
    public int Tier { get; set; } = 1;

    /// <summary>0 for none.</summary>
    public int StarID { get; set; }

    /// <summary>0 without an occupation.</summary>
    public long HoldStartTime { get; set; }

    /// <summary>When the star was lost; 0 while it is held.</summary>
    public long HoldEndTime { get; set; }

    public bool IsProtect { get; set; }
    public long OpenShieldTime { get; set; }
    public List<BehavioralData> StolenDatas { get; set; } = [];
    public List<BehavioralData> SeizeDatas { get; set; } = [];

    /// <summary>The fight of the request being answered, if there was one.</summary>
    public StoryReport? AttackStoryReport { get; set; }

    /// <summary>All that the player has earned this season.</summary>
    public long Score { get; set; }

    /// <summary>What the request being answered has earned.</summary>
    public long AddScore { get; set; }

    /// <summary>The thefts and seizes that the player has tried this season.</summary>
    public int Attacks { get; set; }

    /// <summary>Counted from 1.</summary>
    public int Rank { get; set; }

    public int GetStolenTimes() => StolenDatas.Count(IsOfThisOccupation);

    /// <summary>What thieves and raiders have taken from the occupation.</summary>
    public int GetLost() =>
        StolenDatas.Where(theft => theft.Result is eStarryBaseResultType.DefenseTheft_Fail or eStarryBaseResultType.Battle_Fail)
            .Concat(SeizeDatas.Where(seize => seize.Result == eStarryBaseResultType.Battle_Fail))
            .Where(IsOfThisOccupation).Sum(attack => attack.LostToken);

    /// <summary>The seize that has ended an occupation that is yet to be settled.</summary>
    public BehavioralData? FindEviction() =>
        SeizeDatas.Find(seize => seize.Result == eStarryBaseResultType.Battle_Fail && IsOfThisOccupation(seize));

    private bool IsOfThisOccupation(BehavioralData attack) => HoldStartTime > 0 && attack.TimeStamp >= HoldStartTime;
}
