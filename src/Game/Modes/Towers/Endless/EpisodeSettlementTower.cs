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
        Tower.EquipSkill();
        Views.Open<UITowerRunningView>();
        MSG_SPRITE_ENTER_DYING_2.Listen(Scope, (_, tableID) =>
        {
            if (Rows<SpriteRow>.Find(tableID)?.Type == GameConstants.SPRITE_TYPE_BIOLOGY_ROLE)
            {
                Tower.UnEquipSkill(TowerResult.HeroFell);
            }
        });
    }

    // However the level is left, its weak spots must not follow the hero into the street.
    public override void Release()
    {
        base.Release();
        Tower.UnEquipSkill(TowerResult.HeroFell);
        Views.Close<UITowerRunningView>();
    }

    protected override void OnEpisodeSuccesss()
    {
        PlayVictory();
        Tower.UnEquipSkill(TowerResult.Cleared);
        var cleared = Tower.Layer.towerID;
        var rewards = Tower.ClearLayer();
        var model = new UITowerMainModel(true, cleared, Tower.Layer.towerID == cleared ? UITowerMainModel.NoLayer : Tower.Layer.towerID);
        AfterShow(ShowMilliseconds, () => UICommonTools.ShowRewards(rewards, () => ShowMain(model)));
    }

    protected override void OnEpisodeFail()
    {
        ShowDefeatTip();
        Tower.UnEquipSkill(TowerResult.Lost);
        ShowDefeatWindow();
        ShowMain(null);
    }

    private void ShowMain(UITowerMainModel? model)
    {
        MSG_TOWER_TRY_CLOSE_FAIL_SETTLEMENT.Listen(Scope, Done);
        Views.Close<UITowerRunningView>();
        Views.Open<UITowerMainView>(model);
    }
}
