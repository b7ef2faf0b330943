namespace Game.Players;

/// <summary>
/// A summary of the player's progress that travels in the save for the server to read. It is taken once after each load, and the places
/// add their part.
/// </summary>
public sealed class PlayerSnapshotProxy : ArchiveStore<PlayerSnapshotProxy, RTSPlayerSnapshot>
{
    private const int RocketLevel = 50001;

    [GameStep(GamePhase.StartUp, 43)]
    public void Init()
    {
        var systems = SystemsManager.GetInstance();
        Data.FarthestLevel = GameServer.GetInstance().LevelHelper.MaxEpisodeIDOfMainType;
        Data.RolesNum = systems.roleSystem.GetObtainRoleProgress().Owned;
        Data.RemainsCount = systems.Remain.GetUnlockedRemainsCount();
        if (LevelRecordProxy.GetInstance().GetLevelRecord(RocketLevel) is { Record: var record })
        {
            Data.RocketLevelID = new RTSOperationData { Number = record.Number, Power = record.Power };
        }
    }
}
