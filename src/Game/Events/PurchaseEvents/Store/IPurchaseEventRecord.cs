namespace Game.Events.PurchaseEvents;

/// <summary>What both purchase events save of one run. A new run replaces all of it.</summary>
public interface IPurchaseEventRecord
{
    /// <summary>The window of the calendar; below 1 while no run is stored.</summary>
    int Id { get; set; }

    /// <summary>The leaderboard group; empty until the server has named one.</summary>
    string GroupID { get; set; }

    /// <summary>The final rank from 1, 0 for a player who was not listed, -1 until it is known.</summary>
    int Rank { get; set; }

    bool Received { get; set; }

    long PopUpPackageStamp { get; set; }

    RTSMonsterStompPassData PassData { get; }

    RTSMonsterStompPackageData Package { get; }

    RTSMonsterStompPayRewardData PayReward { get; }

    RTSMonsterStompRouletteData RouletteData { get; }

    RTSMonsterStompLevelProgressData LevelProgressData { get; }
}
