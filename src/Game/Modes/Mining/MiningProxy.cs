/*
 * Keeps the saved RTSMining record behind a small front, next to the tool in hand and the auto
 * mining flag, which live outside that record. A new record is stamped and versioned in
 * CreateData, while a loaded one passes through OnDeserialization. Both paths line the claimed
 * depths up with the DepthReward table, except that a record of version 0 goes to Initialized
 * instead.
 */
namespace Game.Modes.Mining;

/// <summary>The player's progress in the mine, apart from the map itself.</summary>
public sealed class MiningProxy : ArchiveStore<MiningProxy, RTSMining>
{
    private const int CurrentVersion = 1;

    /// <summary>The currency of the tool in hand.</summary>
    public int SelectedID { get; set; } = GameConstants.CURRENCY_TYPE_PICKAXE;

    public bool isFastMode { get; set; }

    public int Depth
    {
        get => Data.Depth;
        set
        {
            // Stored before the message goes out, so that a listener reading Depth gets the new
            // value.
            Data.Depth = value;
            MSG_MINING_ChangeDepth.Post();
        }
    }

    public override void OnDeserialization(string data)
    {
        base.OnDeserialization(data);
        if (Data.Version == 0)
        {
            Initialized();
            return;
        }

        AlignDepthAwards(Data);
    }

    [GameStep(GamePhase.StartUp, 43, 1)]
    internal void ShowDepthToOthers() => PlayerSnapshotProxy.GetInstance().Data.MiningDepth = Depth;

    protected override RTSMining CreateData()
    {
        var data = base.CreateData();
        data.PickaxeStamp = data.RefreshStamp = TimeHelper.GetTimeStamp();
        data.TaskId = PickaxeTask.First.ID;
        data.Version = CurrentVersion;
        AlignDepthAwards(data);
        return data;
    }

    [ProfileFact(4, "设置统计文字104", "icon-ft-mine")]
    private static string DescribeDepth() => $"<color=#F7F418>{Math.Max(0, GetInstance().Depth)}</color>m";

    /// <summary>
    /// Makes the keys of DepthAward match the table and keeps claims that still apply. With rows 10
    /// and 20 and saved keys 10 and 15, key 15 goes, 20 arrives as 0, and 10 keeps its value. The
    /// ToList calls finish each comparison before the dictionary changes under it.
    /// </summary>
    private static void AlignDepthAwards(RTSMining data)
    {
        var depths = Rows<DepthReward>.All.Select(reward => reward.Depth).ToList();
        foreach (var depth in data.DepthAward.Keys().Except(depths).ToList())
        {
            data.DepthAward.TryRemove(depth);
        }

        foreach (var depth in depths.Except(data.DepthAward.Keys()).ToList())
        {
            data.DepthAward[depth] = 0;
        }
    }
}
