namespace Game.Battle;

/// <summary>What a level tells its units.</summary>
public interface ILevelInteractor
{
    /// <summary>The team's queue moves on from role <paramref name="cid"/> to role <paramref name="nid"/>.</summary>
    void OnRespawn(int cid, int nid);

    /// <summary>A spawner has made the unit, which starts at one point and heads for the other.</summary>
    void OnCreated(Vector2 begin, Vector2 end);

    void OnBattleBegin();

    void OnBattleEnd();

    void OnLevelExit();

    void OnPowerSavingModeEnter();

    void OnPowerSavingModeExit();

    void OnPropertiesChangeWithDungeonDifficulty(int factor, int stage);
}
