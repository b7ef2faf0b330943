using static Game.Config.GameConstants;

namespace Game.Modes.BlocWar;

// What donated energy does for a faction: the levels of its attributes, and the score bonus of its strength.
public sealed partial class BlocWarProxy
{
    private const int Factions = 3;
    private const int ScoreBonusConfig = 458;
    private const int RankThresholdConfig = 456;

    private bool _isLookingUp;
    private int _failedLookUps;
    private double _nextLookUp;

    public static long EnergyHeld => Wallet.GetNumber(CURRENCY_TYPE_BLOCWAR_EXP_COIN);

    /// <summary>The best faction first.</summary>
    public List<BlocGroupInfo> Standings =>
        [.. (blocInfo?.GroupInfos ?? []).OrderByDescending(faction => faction.Score).ThenBy(faction => faction.Id)];

    /// <summary>Whether a score is enough for the war's leaderboard.</summary>
    public static bool CheckOpenRank(int score) => score >= BaseConfig.Int(RankThresholdConfig);

    public static int ExpOf(BlocGroupInfo? faction, FactionclashAttributeType type) =>
        faction?.Attributes.GetValueOrDefault((int)type) ?? 0;

    /// <summary>The player's faction in the latest standings.</summary>
    public BlocGroupInfo? GetGroupInfo() => blocInfo?.GetInfoByGourpID(GroupID);

    public int GetGroupAttributeLevel(FactionclashAttributeType type, int groupId) =>
        BlocWarTableDatas.GetGroupLevel(type, ExpOf(blocInfo?.GetInfoByGourpID(groupId), type));

    /// <summary>The energy that decides the faction's strength; -1 while it is not known.</summary>
    public int GetStrengthExp(int groupId) =>
        blocInfo?.GetInfoByGourpID(groupId)?.Attributes.GetValueOrDefault((int)FactionclashAttributeType.Strength, -1) ?? -1;

    /// <summary>The faction's place by its score, from 1; -1 while it is not known.</summary>
    public int GetScoreRanking(int groupId) => Standings.FindIndex(faction => faction.Id == groupId) is >= 0 and var place ? place + 1 : -1;

    /// <summary>The place that decides the score bonus: factions of equal strength all take the worse one.</summary>
    public int GetStrengthRank_Calc(int groupId)
    {
        var factions = ByStrength();
        return factions?.Find(faction => faction.Group == groupId) is { } own ? factions.Count(other => other.Score >= own.Score) : -1;
    }

    /// <summary>The strongest faction first, with the places to show: equal ones share the better place, and none is left out.</summary>
    public List<BlocGroupRankInfo>? GetStrengthRank_Calc_UI() => ByStrength() is { } factions
        ? factions.ConvertAll(own => own with
        {
            Rank = factions.Where(other => other.Score >= own.Score).Select(other => other.Score).Distinct().Count(),
        })
        : null;

    /// <summary>What every score of the faction's members is multiplied with.</summary>
    public float GetGroupStrengthBuffValue(int groupId) =>
        GetStrengthRank_Calc(groupId) is > 0 and var rank ? 1 + BaseConfig.Float(ScoreBonusConfig, rank) : 1;

    /// <summary>Whether the player has energy that their faction can still take.</summary>
    /// <param name="checkTimes">Waits longer after every failed look-up of the faction, for whoever asks again and again.</param>
    public bool CanAddAddExp(bool checkTimes) => EnergyHeld > 0 && Window is { } war && !war.IsInEndCloseTime()
        && FindOwnFaction(checkTimes) is { } own
        && Enum.GetValues<FactionclashAttributeType>().Any(type => !BlocWarTableDatas.GetCurrentLevelConfig(type, ExpOf(own, type)).IsMax);

    private List<BlocGroupRankInfo>? ByStrength()
    {
        if (blocInfo is not { GroupInfos: { Count: > 0 } factions })
        {
            return null;
        }

        if (factions.Count != Factions)
        {
            Log.Error("阵营数量不为3");
            return null;
        }

        return [.. factions.Select(faction => new BlocGroupRankInfo(faction.Id, Math.Max(0, GetStrengthExp(faction.Id)), 0))
            .OrderByDescending(faction => faction.Score).ThenBy(faction => faction.Group)];
    }

    // The red points need the faction also before the player has opened the war.
    private BlocGroupInfo? FindOwnFaction(bool checkTimes)
    {
        var own = GetGroupInfo() ?? _selfBlocInfoGroup?.GroupInfo;
        if (own == null && _selfBlocInfoGroup == null && !_isLookingUp && (!checkTimes || Time.RealTime >= _nextLookUp))
        {
            _isLookingUp = true;
            ReqBlocInfoFroRed(_ =>
            {
                _isLookingUp = false;
                if (checkTimes)
                {
                    _failedLookUps++;
                    _nextLookUp = Time.RealTime + Math.Pow(2, _failedLookUps);
                }
            });
        }

        return own;
    }
}
