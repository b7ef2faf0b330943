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

    /// <summary>Counted from 1.</summary>
    public int Rank { get; set; }

    public static int Produced(long seconds, int hourlyRate) => (int)(seconds * hourlyRate / (double)Duration.Hour);

    public int GetStolenTimes() => StolenDatas.Count(IsOfThisOccupation);

    public int GetLost() => StolenDatas.Concat(SeizeDatas).Where(IsOfThisOccupation).Sum(attack => attack.LostToken);

    /// <summary>The seize that has ended an occupation that is yet to be settled.</summary>
    public BehavioralData? FindEviction() => HoldEndTime > 0 ? SeizeDatas.LastOrDefault(IsOfThisOccupation) : null;

    public long SecondsHeld(long now, int most) =>
        HoldStartTime > 0 ? Math.Clamp((HoldEndTime > 0 ? HoldEndTime : now) - HoldStartTime, 0, most) : 0;

    private bool IsOfThisOccupation(BehavioralData attack) => HoldStartTime > 0 && attack.TimeStamp >= HoldStartTime;
}
