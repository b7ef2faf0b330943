namespace Game.Battle;

/// <summary>The store of scored runs. It keeps the last run it was given; whether that is a best is the caller's business.</summary>
public sealed class LevelRecordProxy : ArchiveStore<LevelRecordProxy, RTSLevelRecord>
{
    public RTSLevelRecordItem? GetLevelRecord(int levelID) => Data.Data.GetValueOrDefault(levelID);

    public void SetLevelRecord(int levelID, int treasureCount, OperationData record) => Data.Data.Modify(
        levelID, new RTSLevelRecordItem { LevelID = levelID, Record = record.ToRTSOperationData(), TreasureCount = treasureCount });

    public override void ChangeUser() => Unload();
}
