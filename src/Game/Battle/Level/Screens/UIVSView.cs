/*
 * Plays the clash of hero and boss once for each opening. The constructor's listener lives in
 * ViewScope, so the view hears stage updates while closed and opens itself when a boss area enters
 * its prepare stage. OnOpenFunction then picks the figures, CreateOpenMotion builds the show, and
 * the end of that motion closes the view. A stage update can also close it early.
 */
using static Game.Config.GameConstants;

namespace Game.Battle;

/// <summary>The banner that sets the hero against the boss while a boss area is prepared. It lasts as long as its opening motion.</summary>
public sealed class UIVSView : UIBaseView<UIVSComponents>
{
    private const float RushSeconds = 0.22f;
    private const float StareSeconds = 0.85f;
    private const float PartSeconds = 0.18f;
    private const float Offstage = 720;
    private const float Creep = 22;
    private const float PairStep = 85;
    private const string SampleBoss = "boss-landlord";

    protected override void OnCtorFunction() => MSG_LEVEL_STAGE_UPDATE.Listen(ViewScope, OnLevelStageUpdate);

    protected override void OnLoadedFunction() => Ui.Boss.Figure = SampleBoss;

    protected override void OnOpenFunction()
    {
        var isTheme = LevelCatalogue.TypeOf(LevelHelper.GetInstance().CurrentEpisodeID) == LEVEL_TYPE_ACTIVITY_THEME;
        // Null outside a theme level, so the role falls back to the one RoleProxy holds.
        int? themeRole = isTheme ? Battlefield.Theme.CurrentRoleID : null;
        Ui.Role.ShowRole(themeRole ?? RoleProxy.GetInstance().CurrentRoleID);
        var area = LevelHelper.GetInstance().AreaData;
        if (area?.boosName is { } name && UnitLook.Find(name) is { } boss)
        {
            Ui.Boss.Figure = boss.FigureName;
        }

        // Picks the last boss but one: A out of A and B, null out of A alone or when there is no
        // area.
        ShowVanguard(area?.FindBosses().SkipLast(1).LastOrDefault());
    }

    protected override Tween CreateOpenMotion()
    {
        Ui.Versus.SetScale(0);
        Ui.Shade.Alpha = 0;
        // Both sides rush for 0.22 s, stare for 0.85 s and part for 0.18 s, 1.25 s in all. The
        // sign starts to shrink at 1.07 s, just as the sides part, so a changed duration must stay
        // shared with Charge.
        return new Sequence()
            .With(Charge(Ui.RoleSide, from: -1))
            .With(Charge(Ui.BossSide, from: 1))
            .With(Ui.Shade.TweenAlpha(1, RushSeconds))
            .Insert(RushSeconds, Tween.Timer(0, Clash))
            .Insert(RushSeconds, Tween.Value(2.4f, 1, 0.16f, Ui.Versus.SetScale).WithEase(Ease.OutBack))
            .Insert(RushSeconds + StareSeconds, Ui.Versus.TweenScale(0, PartSeconds).WithEase(Ease.InBack))
            .With(Ui.Shade.TweenAlpha(0, PartSeconds));
    }

    protected override void OnOpenAnimationDoneFunction() => CloseSelf();

    // Of two bosses, the one who comes first looks over the other's shoulder.
    private void ShowVanguard(SpriteRow? boss)
    {
        Ui.Vanguard.Active = boss is not null;
        // Set on both paths, because the same view is reused and may still be shifted from a pair
        // shown earlier.
        Ui.Boss.LocalPosition = new Vector2(boss is null ? 0 : -PairStep, 0);
        if (boss is not null)
        {
            Ui.Vanguard.Figure = UnitLook.Find(boss.ResourcesName)?.FigureName ?? SampleBoss;
        }
    }

    private static Sequence Charge(Widget side, int from)
    {
        // With from at -1 the side starts at -720, rushes to 0, recoils to -22, drifts back to 0
        // and leaves to -720.
        side.LocalPosition = new Vector2(from * Offstage, 0);
        return new Sequence()
            .Then(side.TweenLocalX(0, RushSeconds).WithEase(Ease.InQuad))
            .Then(side.TweenLocalX(from * Creep, 0.1f).WithEase(Ease.OutQuad))
            .Then(side.TweenLocalX(0, StareSeconds - 0.1f))
            .Then(side.TweenLocalX(from * Offstage, PartSeconds).WithEase(Ease.InQuad));
    }

    private void Clash()
    {
        Ui.Sparks.Play();
        Ui.Role.PlayOnce("attack");
        Ui.Boss.PlayOnce("attack");
    }

    private void OnLevelStageUpdate(int levelID, int stage)
    {
        var isBossArea = LevelCatalogue.TypeOf(levelID) is LEVEL_TYPE_MAIN or LEVEL_TYPE_ACTIVITY_THEME
            && LevelHelper.GetInstance().AreaData is { type: AreaTypeEnum.Boss };
        if (isBossArea && stage == LEVEL_ARE_STAGE_PREPARE)
        {
            UIManager.GetInstance().Open<UIVSView>();
        }
        else if (IsOpen && (!isBossArea || stage == LEVEL_ARE_STAGE_COMMENCES))
        {
            CloseSelf();
        }
    }
}
