/*
 * Runs one assault fight from its setup to the hand-over that follows it. Init switches on the
 * picked bonuses and has each new unit adapted to the level and step of the run. A win counts the
 * step and then leads to the next choice of a tag or, once all steps are done, to the settlement
 * and its ring. A defeat settles the run straight away. Both endings ask HasStartedDungeon first,
 * so a fight without a run leaves without a settlement.
 */
namespace Game.Modes.Dungeons;

/// <summary>One fight of an assault: on to the choice of a tag, or to the end of the run.</summary>
[Settles(GameConstants.LEVEL_TYPE_ASSAULTSLIME)]
public sealed class EpisodeSettlementAssaultSlime : EpisodeSettlementCommon
{
    protected override bool PausesOnSuccess => true;

    private static AssaultDungeonProxy Run => AssaultDungeonProxy.GetInstance();

    public override void Init(Episode episode)
    {
        base.Init(episode);
        var buffs = SystemsManager.GetInstance().assDunSystem;
        buffs.ActiveAllValue();
        AssaultDungeonRenderSpriteLogicHelper.GetInstance().Field(Scope, Run);
        CustomSpriteAttribute.GetInstance().RolesOnTheBattlefield = Run.GetRoleCount();
        // What Init switches on for the battlefield is undone through Scope, so a win, a defeat or
        // an exit needs no clean-up of its own.
        Scope.Defer(buffs.DeactiveValue);
        Scope.Defer(() => CustomSpriteAttribute.GetInstance().RolesOnTheBattlefield = 1);
        MSG_SPRITE_CREATED.Listen(Scope, AdaptUnit);
        ShowRunningView();
    }

    protected override void OnEpisodeSuccesss()
    {
        PlayVictory();
        if (!Run.HasStartedDungeon())
        {
            AfterShow(ShowMilliseconds, () => LeaveDungeon());
            return;
        }

        // The step must be counted before the check, or the win of the last step would lead to
        // another choice of tags.
        Run.AddCompletedProgress();
        var showRing = Run.IsProgressAllCompleted() ? DungeonSettlementHelper.Settle(Level, DungeonSettlementResult.Successed) : null;
        AfterShow(ShowMilliseconds, showRing == null ? ChooseNextTag : () => LeaveDungeon(showRing));
    }

    protected override void OnEpisodeFail()
    {
        ShowDefeatTip();
        LeaveDungeon(Run.HasStartedDungeon() ? DungeonSettlementHelper.Settle(Level, DungeonSettlementResult.Failed) : null);
    }

    /// <summary>
    /// The cap keeps the step among 1 to MaxProgressID, the rows that AssaultTableCheck demands. A
    /// sprite that can't be found is passed over.
    /// </summary>
    private static void AdaptUnit(int spriteID, int spriteType) => GameServer.GetInstance().SpriteHelper?.GetSprite(spriteID)?
        .OnPropertiesChangeWithDungeonDifficulty(Run.GetCurrenLevel(), Math.Min(Run.CurrentStep, AssaultDungeonProxy.MaxProgressID));

    /// <summary>
    /// Done travels with the model and is called when the choice closes, so the won fight stays
    /// until then.
    /// </summary>
    private void ChooseNextTag()
    {
        Views.Close<UIDungeonRunningView>();
        Views.Open<UIAssaultDungeonChooseTagView>(new UIAssaultDungeonChooseTagModel(Done));
    }
}
