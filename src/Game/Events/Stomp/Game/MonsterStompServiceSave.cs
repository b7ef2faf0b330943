using LogicUtils;

namespace Game.Events.Stomp;

/// <summary>Readies the saved record of a stomp game. A game that is left is not resumed, so only the record's shape matters yet.</summary>
public sealed class MonsterStompServiceSave(ISaveContainer<RTSPurchaseEventMonsterStomp> container) : LogicService
{
    private const int LevelID = 0;

    /// <summary>The first place in the list of raiders that can be used again, or its end.</summary>
    public int IdelEnemySaveSlot { get; private set; }

    private RTSPurchaseEventMonsterStompGame GameSave => container.StoragedSave.CurrentGame;

    public void RefreshEnemySaveSlot()
    {
        var enemies = GameSave.EnemyList;
        while (IdelEnemySaveSlot < enemies.Count() && enemies[IdelEnemySaveSlot].ID >= 0)
        {
            IdelEnemySaveSlot++;
        }
    }

    protected override void OnInitialize()
    {
        if (GameSave.LevelID != LevelID)
        {
            container.StoragedSave.CurrentGame = new RTSPurchaseEventMonsterStompGame { GameID = 1 };
        }

        IdelEnemySaveSlot = 0;
        RefreshEnemySaveSlot();
    }

    protected override void OnDispose() => container.StoragedSave.SetDirty();
}
