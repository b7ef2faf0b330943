/*
 * Checks wings: feeding them plumes for levels, the step to the next stage, and skins that are
 * bought, starred and worn. WingProxy stores stage, level and stars, WingSystem decides what may
 * be fed or raised and what it costs, and UIWingView adds the automatic feeding while the button
 * is held. Many tests set the level and experience just below a limit, open the view and play 0.6
 * seconds before they tap. The costs come from Wings.Phase, the entry for the present stage.
 */
using static Game.Config.GameConstants;

namespace Game.Tests;

public sealed class WingTests : GrowthTest
{
    private const int Butterfly = 2;
    private const int Pattern = 20000001;

    private static WingSystem Wings => SystemsManager.GetInstance().wingSystem;

    private static WingProxy Store => WingProxy.GetInstance();

    private static IReadOnlyList<int> Granted => SystemsManager.GetInstance().skillmentSystem.ProxyLogic.SystemSkillIds;

    [Fact]
    public void FeedingFillsLevelsWakesTheSkillAndWaitsForTheStageUp()
    {
        var attack = Attack;
        Give(CURRENCY_TYPE_WING_BLUE, 255);
        Give(CURRENCY_TYPE_WING_YELLOW, 95);
        Unlock(SystemIds.Wings);
        RoleFeatures.GetInstance().Wing.Open(0);
        Game.Play(0.6);

        Tap("Upgrade", "FastUpgrade", "Confirm");
        // Reaching level 2 takes 9 blue plumes of the 255.
        Assert.Equal((2, 0L, 246L), (Store.Level, Wings.Exp, Balance(CURRENCY_TYPE_WING_BLUE)));
        Assert.Equal(1.064, (Attack / attack).ToDouble(), 3);
        // AddExp feeds once per call and gives no positive number when it is refused, which ends
        // the loop. The skill must appear at level 5 and not a step earlier.
        while (Wings.AddExp() > 0)
        {
            Assert.Equal(Store.Level >= 5, Granted.Contains(1700001));
        }

        // Level 10 is the last of the stage: feeding is refused although the stage has not changed
        // yet.
        Assert.Equal((1, 10, WingSystem.Refused), (Store.Stage, Store.Level, Wings.GetCouldAddExpCount(out _)));
        // Ten yellow plumes are there but the 50 diamonds are not, and the failed attempt must not
        // take the plumes.
        Assert.False(Wings.Upstage());
        Assert.Equal(10, Balance(CURRENCY_TYPE_WING_YELLOW));

        Give(CURRENCY_TYPE_DIAMOND, 50);
        Tap("Upstage");
        Restart(0);
        Assert.Equal((2, 1, 0L, 0L), (Store.Stage, Store.Level, Wings.Exp, Balance(CURRENCY_TYPE_WING_YELLOW)));
        Assert.Equal(1.192, (Attack / attack).ToDouble(), 3);
    }

    [Fact]
    public void ABurstOfFeedingDoesNotPayForTheNextStage()
    {
        Unlock(SystemIds.Wings);
        Give(CURRENCY_TYPE_WING_BLUE, 100);
        Give(CURRENCY_TYPE_WING_YELLOW, 100);
        Give(CURRENCY_TYPE_DIAMOND, 1000);
        Store.Level = Wings.Phase.maxLv;
        // One point short, so a single feeding fills the level and the stage button comes up in
        // the middle of the taps.
        Give(CURRENCY_TYPE_WING_EXP, Wings.ExpNeeded - 1);
        RoleFeatures.GetInstance().Wing.Open(0);
        Game.Play(0.6);
        var diamonds = Balance(CURRENCY_TYPE_DIAMOND);

        // Eight taps in less than a second. Those that follow the last feeding must not reach the
        // stage button, which could be paid for: stage and diamonds stay as they were.
        Game.Host.TapHastily("Upgrade", taps: 8, interval: 0.12);
        Assert.Equal((1, true, diamonds), (Store.Stage, Game.IsShown("Upstage"), Balance(CURRENCY_TYPE_DIAMOND)));
    }

    [Fact]
    public void HoldingTheButtonFeedsUntilItIsStoppedOrThePlumesRunOut()
    {
        Unlock(SystemIds.Wings);
        Give(CURRENCY_TYPE_WING_BLUE, 30);
        Give(CURRENCY_TYPE_WING_YELLOW, 30);
        RoleFeatures.GetInstance().Wing.Open(0);
        Game.Play(0.6);

        Game.Host.Hold(Game.Host.FindWidget("Upgrade")!, 0.6);
        // The button is released by now, so this time passes with the automatic feeding alone.
        Game.Play(0.6);
        Tap("StopAutoUpgrade");
        var left = Balance(CURRENCY_TYPE_WING_BLUE);
        Game.Play(1);
        // Both ends matter: something was fed, and something is left for the second half of the
        // test.
        Assert.InRange(left, 3, 27);
        Assert.Equal(left, Balance(CURRENCY_TYPE_WING_BLUE));

        Game.Host.Hold(Game.Host.FindWidget("Upgrade")!, 0.6);
        Game.Play(4);
        Assert.Equal(0, Balance(CURRENCY_TYPE_WING_BLUE));
        // Running out of plumes opens the lack view and ends the automatic feeding.
        Assert.True(Views.PanelIsOpen(nameof(UILackView)));
        Assert.False(Views.GetPanelView<UIWingView>().IsAutoUpgrade);
    }

    [Fact]
    public void FeedingThatEndsWithTheLastPlumeAtTheNextStageMissesNothing()
    {
        Unlock(SystemIds.Wings);
        Store.Level = 10;
        Give(CURRENCY_TYPE_WING_EXP, Wings.ExpNeeded - 1);
        // Exactly one feeding and one stage step can be paid, so the plumes run out at the moment
        // when the level is full.
        Array.ForEach(Wings.Phase.upgradeConsume, cost => Give(cost.Currency, cost.Amount));
        Array.ForEach(Wings.Phase.upStageConsume, cost => Give(cost.Currency, cost.Amount));
        RoleFeatures.GetInstance().Wing.Open(0);
        Game.Play(0.6);

        Game.Host.Hold(Game.Host.FindWidget("Upgrade")!, 0.6);
        Game.Play(2);
        Assert.True(Wings.EnableUpstage());
        // Nothing more needs to be fed, so the empty stock must not be reported as a lack.
        Assert.False(Views.PanelIsOpen<UILackView>());
        Assert.False(Views.GetPanelView<UIWingView>().IsAutoUpgrade);
    }

    [Fact]
    public void TheStagePopUpMakesOneStageAndClosesByItself()
    {
        Unlock(SystemIds.Wings);
        RoleFeatures.GetInstance().Wing.Open(0);
        Game.Play(0.6);
        Tap("StageInfo");
        Assert.Equal(Localization.Format("WingPhaseTips", 10), Game.TextOf("UIWingMsgView/LevelsLeft"));
        Tap("UIWingMsgView/Close");

        Store.Level = 10;
        Give(CURRENCY_TYPE_WING_EXP, 55);
        Give(CURRENCY_TYPE_WING_YELLOW, 10);
        Tap("StageInfo");
        // Experience and plumes suffice but the diamonds are missing, so the button is shown
        // without being usable.
        Assert.False(((Button)Game.Host.FindWidget("UIWingUpstageView/Upstage")!).Interactable);
        Views.Close<UIWingUpstageView>();
        Game.Play(0.6);

        Give(CURRENCY_TYPE_DIAMOND, 50);
        // The second tap falls into the time before the pop-up closes. It must neither make
        // another stage nor complain about missing diamonds.
        Tap("StageInfo", "UIWingUpstageView/Upstage", "UIWingUpstageView/Upstage");
        Assert.False(Views.PanelIsOpen<UILackView>());
        Game.Play(2);
        Assert.Equal((2, 1, false), (Store.Stage, Store.Level, Views.PanelIsOpen<UIWingUpstageView>()));
        Assert.Equal(Localization.Format("WingLv", 2, 1), Game.TextOf("UIWingView/Level"));
    }

    [Fact]
    public void ASkinIsSoldAtTheStore()
    {
        const int dragonfly = 5;
        Unlock(SystemIds.Wings);
        RoleFeatures.GetInstance().Wing.Open(0);
        Game.Play(0.6);
        Tap("skinTab", $"Skin{dragonfly}/Card", "Buy");
        PlayMoneyTill.GetInstance().Pay();
        Game.Play(0.6);
        // Star 0 already means owned; raising starts from there.
        Assert.Equal(0, Store.GetStar(dragonfly));
    }

    [Fact]
    public void AnUnlockedSkinComesBehindThoseOwnedBefore()
    {
        var skins = new WingSkins();
        foreach (var id in new[] { 5, 3 })
        {
            Store.UnlockAvatar(id);
            // Listing after each unlock lets the order build up step by step: 5 came first and
            // stays before 3, and the skins not owned follow by number.
            skins.List();
        }

        Assert.Equal([5, 3, 2, 4, 6], skins.List().Select(skin => skin.ID));
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(6, true)]
    public void TheMaterialOfASkinLeadsToTheEventThatGivesItWhileItRuns(int daysLater, bool leads)
    {
        // Whether the event runs depends on the days since the start of the game: not on the
        // first, but six days later.
        Game.Skip(TimeSpan.FromDays(daysLater));
        Unlock(SystemIds.Wings, SystemIds.PurchaseEvents);
        Game.Play(1);
        // Views that opened by themselves would lie over the wing view and catch the taps.
        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        RoleFeatures.GetInstance().Wing.Open(0);
        Game.Play(0.6);

        Tap("skinTab", $"Skin{Butterfly}/Card", "Material", "UIWingCostPropTipsPanel/Skip");
        Game.Play(0.6);
        Assert.Equal(leads, Views.PanelIsOpen("UIMonsterStompRouletteView"));
    }

    [Fact]
    public void AtTheTopNothingMoreIsSpent()
    {
        Unlock(SystemIds.Wings);
        Give(CURRENCY_TYPE_WING_BLUE, 999);
        Give(CURRENCY_TYPE_WING_YELLOW, 999);
        (Store.Stage, Store.Level) = (Wings.tableDatas.MaxStage, 10);

        // The -1 stands for a refusal, not for an amount. The 999 plumes would have paid for a
        // feeding, so it is the top stage that stops it.
        Assert.Equal((-1L, -1L, false, false), (Wings.AddExp(), Wings.AddExpToNextLevel(2), Wings.Upstage(), Wings.CanGrow));
        Assert.Equal(999, Balance(CURRENCY_TYPE_WING_BLUE));
    }

    [Fact]
    public void ASkinFromARewardOpensWingsIsStarredAndFliesInTheStreet()
    {
        Assert.Null(Battlefield.Role!.go.Search("wing-sky"));
        DropSystem.GetInstance().DropItem(new DropResultItem(DropContentItemType.WingAvatar, Butterfly, 1), CurrencyObtainPass.Default);
        BackpackProxy.GetInstance().AddCommonItem(Pattern, 6);
        // Level 5 brings the skill of the plain wings, which the skin's skill has to replace
        // below.
        Store.Level = 5;
        Assert.NotNull(Battlefield.Role.go.Search("wing-sky"));

        RoleFeatures.GetInstance().Wing.Open(0);
        Game.Play(0.6);
        Tap("skinTab", "Raise", "Switch");
        Game.Play(1);

        // The reward gave star 0 and Raise made it 1, while the skill counts one higher and stands
        // at 2.
        Assert.Equal((1, 2), (Store.GetStar(Butterfly), Wings.GetStar(1700002)));
        Assert.Equal([1700002], Granted.Where(id => id > 1700000));
        Assert.False(Views.PanelIsOpen(nameof(UIWingView)));
        // Held in a variable, because the check is that the same object is switched off when the
        // wings are hidden.
        var worn = Battlefield.Role.go.Search("wing-butterfly")!;
        Store.DisplayWing = false;
        Assert.False(worn.Active);
    }
}
