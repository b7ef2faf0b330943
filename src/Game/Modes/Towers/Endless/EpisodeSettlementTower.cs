namespace Game.Modes.Towers;

/// <summary>The endless tower: a cleared layer pays and leads one up; the level waits until the tower's screen is left.</summary>
[Settles(GameConstants.LEVEL_TYPE_TOWER)]
public sealed class EpisodeSettlementTower : EpisodeSettlementCommon
{
    protected override bool PausesOnSuccess => true;

    protected override bool PausesOnFail => true;

    private static TowerSystem Tower => TowerSystem.GetInstance();

    public override void Init(Episode episode)
    {
        base.Init(episode);
        Tower.Buffs.EquipSkill();
        Views.Open<UITowerRunningView>();
        MSG_SPRITE_ENTER_DYING_2.Listen(Scope, (_, tableID) =>
        {
            if (Rows<SpriteRow>.Find(tableID)?.Type == GameConstants.SPRITE_TYPE_BIOLOGY_ROLE)
            {
                Tower.Buffs.UnEquipSkill();
            }
        });
    }

    // However the level is left, its weak spots must not follow the hero into the street.
    public override void Release()
    {
        base.Release();
        Tower.Buffs.UnEquipSkill();
        Views.Close<UITowerRunningView>();
    }

    protected override void OnEpisodeSuccesss()
    {
        PlayVictory();
        Tower.EndFight(TowerResult.Cleared);
        PlayVictory();
        var cleared = Tower.Layer.towerID;
        var rewards = Tower.ClearLayer();
        AfterShow(ShowMilliseconds, () => UICommonTools.ShowRewards(rewards, () => ShowMain(cleared)));
    }

    protected override void OnEpisodeFail()
    {
        ShowDefeatTip();
        Tower.EndFight(TowerResult.Lost);
        ShowDefeatWindow();
        ShowMain(UITowerMainModel.NoClimb);
    }

    private void ShowMain(int cleared)
    {
        MSG_TOWER_TRY_CLOSE_FAIL_SETTLEMENT.Listen(Scope, Done);
        Views.Close<UITowerRunningView>();
        Views.Open<UITowerMainView>(new UITowerMainModel(cleared));
    }
}
