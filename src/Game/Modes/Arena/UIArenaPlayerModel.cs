namespace Game.Modes.Arena;

/// <summary>A player as the arena's lists show them, whichever reply they came with.</summary>
public sealed class UIArenaPlayerModel : HeadInfo
{
    private const int ProtectionRow = 4;

    private readonly int _maxProtectTime = TableDatas.GetRow("pvp_arena_config", ProtectionRow).Int("Parameter");

    /// <summary>An opponent on offer.</summary>
    public UIArenaPlayerModel(PvpFightData rival)
        : this((PvpPlayer)rival) => (score, protectTime) = ((int)rival.Score, rival.ColdTime);

    /// <summary>Somebody who has attacked the player.</summary>
    public UIArenaPlayerModel(PvpRecordData attack)
        : this((PvpPlayer)attack) =>
        (scoreDiff, attackMeTime, isAvengeSuccess) = (attack.ScoreChange, attack.RecordTime, attack.Revenge);

    /// <summary>A place of the ladder.</summary>
    public UIArenaPlayerModel(PvpRank place)
        : this((PvpPlayer)place) => (rank, score, ZoneId) = (place.Rank, (int)place.Score, place.ZoneId);

    private UIArenaPlayerModel(PvpPlayer player)
    {
        TakeLook(player);
        (id, combatPower) = (player.Uid, (OperationData)player.FightPower);
    }

    public string id { get; }

    /// <summary>0 for none.</summary>
    public int rank { get; }

    public int score { get; set; }

    /// <summary>What the player has gained or lost by the attack.</summary>
    public int scoreDiff { get; }

    public OperationData combatPower { get; }

    public long attackMeTime { get; }

    public bool isAvengeSuccess { get; set; }

    public int ZoneId { get; }

    /// <summary>The seconds for which a beaten opponent still rests.</summary>
    public long GetProtectTime => Math.Max(0, protectTime + _maxProtectTime - TimeHelper.GetTimeStamp_UTC());

    /// <summary>The player's defence has held.</summary>
    public bool IsFightSuccess => scoreDiff > 0;

    public bool ShowAvengeButton => GetProtectTime == 0 && !IsFightSuccess && !isAvengeSuccess;

    private long protectTime { get; }
}
