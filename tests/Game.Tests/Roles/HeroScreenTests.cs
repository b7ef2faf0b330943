/*
 * Exercises the hero screens as a player would: the hero tab, roster, upgrades, purchases,
 * welcomes, tips and cards. Tests first arrange ownership, currency and unlocked systems with the
 * helpers of RoleScreenTest, then open a view and tap or hold its widgets. Results are read from
 * the screen as well as from the stores behind it. Game.Play lets time pass where a view needs it
 * to appear. Rumbo is owned from the start, while 999 serves as the ID of an unknown hero.
 */
namespace Game.Tests;

public sealed class HeroScreenTests : RoleScreenTest
{
    /// <summary>
    /// Button states are compared as joined text, so this order also fixes the order of the names
    /// in the expected strings.
    /// </summary>
    private static readonly string[] Actions = ["Equip", "Lineup", "Intensify", "Promote", "Obtain", "Buy", "Merge"];

    [Fact]
    public void TheHeroTabLeadsToTheRosterAndBack_AndAnotherHeroCanBeSentToFight()
    {
        // Only an owned hero offers Equip, which the last chain of taps needs.
        Own(Lumi);
        MSG_UI_SWITCH_MAIN_TOGGLE.Post((int)MainTab.Role, null);
        Game.Play(0.6);

        Tap("SwitchRole");
        Assert.False(Views.PanelIsOpen<UIRoleInfoView>());
        Tap("UIRoleView/Close");
        Assert.True(Views.PanelIsOpen<UIRoleInfoView>());

        Tap("SwitchRole", Lumi, "Equip");
        // Lumi replaces the previous fighter instead of joining him, and the choice leads back to
        // the main view.
        Assert.Equal([Lumi], ChooseRoleProxy.GetInstance().GetRoleIds());
        Assert.True(Views.IsAtMainViewScene());
    }

    [Fact]
    public void LockedGearAndPagesSayWhyTheyAreLocked_AndOpenAsSoonAsTheyAreNot()
    {
        // Supplies the look of a worn toy without owning one; its quality 4 must later appear as
        // the epic frame.
        RoleFeatures.GetInstance().Toy.Worn = _ => new RewardLook("", "icon-eq-toy-1", Quality: 4);
        Open<UIRoleInfoView>(new UIRoleInfoModel(2));
        Tap($"Gear{SystemIds.Shield}", "Page1");
        Assert.Equal([UnlockTip(SystemIds.Shield), UnlockTip(SystemIds.Skills)], Toasts);
        // The tap on the locked page gave a toast but didn't leave the hero page.
        Assert.True(Game.IsShown("HeroPage"));

        // The view stays open during the unlock, so the slots have to refresh by themselves.
        Unlock(SystemIds.Shield, SystemIds.Toys);
        Assert.Same(Art.Get("ui-item-epic"), Game.Host.Require<GearSlot>($"Gear{SystemIds.Toys}").Sprite);
        Tap($"Gear{SystemIds.Shield}");
        Assert.Equal(GameConstants.EQUIPMENT_TYPE_SHIELD, Views.GetPanelView<UIEquipmentView>().Model.EquipmentType);
    }

    [Fact]
    public void EveryHeroJoinsForTheTaskOfSomeStage_AndTheScreenNamesIt()
    {
        var arrivals = TableCache.Get<StageRewards>();
        // Rumbo is left out because he is there from the start and needs no stage to bring him.
        Assert.All(Roles.tableDatas.roleTableDatas.Keys.Except([Rumbo]), hero => Assert.NotNull(arrivals.LevelOfHero(hero)));

        Open<UIRoleView>(new UIRoleModel(Tawa, OpenSource.Collection));
        Assert.Equal($"Joins you with the task for street {arrivals.LevelOfHero(Tawa)!.levelNumberShowing}", Game.TextOf("NotOwned"));
    }

    [Fact]
    public void CardsAreOrderedByLeaderLevelStarsAndId()
    {
        Own(Lumi, level: 20);
        Own(Knoll, level: 20, stars: 1);
        Own(108, level: 25, stars: 1);

        // The roster puts the leader first, then goes by level, so 108 with 25 leads the rest.
        // Knoll and Lumi tie at 20 and Knoll's star decides. Heroes not owned follow.
        Assert.Equal([Rumbo, 108, Knoll, Lumi, Tawa, 104], CardOrder(Open<UIRoleView>()).Take(6));
        // The choosing screen doesn't favour the leader, so Rumbo drops to the end.
        Assert.Equal([108, Knoll, Lumi, Rumbo], CardOrder(Open<UIChooseRoleView>()).Take(4));
    }

    [Fact]
    public void TheButtonsFollowTheStateOfTheChosenHero()
    {
        Own(Lumi, level: 20);
        Own(Knoll, level: 120, stars: 10);
        Store.AddRolePiece(104, 50);
        (int Hero, string Buttons)[] cases =
            [(Rumbo, "Equip Intensify"), (Lumi, "Equip Promote"), (Knoll, "Equip"), (Tawa, "Buy"), (104, "Merge"), (111, "Obtain")];

        foreach (var (hero, buttons) in cases)
        {
            Open<UIRoleView>(new UIRoleModel(hero, OpenSource.Collection));
            Assert.Equal(buttons, string.Join(' ', Actions.Where(name => Game.IsShown($"UIRoleView/{name}"))));
        }

        // A second team slot turns Equip into Lineup. Asking for the unknown hero 999 falls back
        // to Rumbo, the only owned hero here who can still be intensified.
        Unlock(SystemIds.TeamSlot2);
        Open<UIRoleView>(new UIRoleModel(999, OpenSource.Collection));
        Assert.Equal("Lineup Intensify", string.Join(' ', Actions.Where(name => Game.IsShown($"UIRoleView/{name}"))));
    }

    [Fact]
    public void AHeroIsBoughtOnlyWithEnoughDiamonds_AndIsWelcomed()
    {
        // Subtracting the current balance leaves the player exactly one diamond short, whatever he
        // starts with.
        Give(Diamonds, Roles.tableDatas.roleTableDatas[Lumi].roleUnlockValue - 1 - Balance(Diamonds));
        Open<UIRoleView>(new UIRoleModel(Lumi, OpenSource.Collection));

        Tap("Buy");
        Assert.False(Store.IsOwnThisRole(Lumi));
        // The refusal opened this view; it is closed before Buy is tapped again.
        Tap("UILackView/Close");

        Give(Diamonds, 1);
        Tap("Buy");
        Assert.Equal((true, 0), (Store.IsOwnThisRole(Lumi), Balance(Diamonds)));
        Assert.Equal("Lumi", Game.TextOf("UIRoleObtainedView/Profile"));
    }

    [Fact]
    public void HeroesObtainedTogetherAreWelcomedOneAfterTheOther()
    {
        // The unknown 999 sits in the middle to show that it gets no welcome and doesn't hold up
        // those behind it.
        Array.ForEach([Lumi, 999, Knoll, Tawa], id => Store.AddOneRole(id, notify: true));
        Game.Play(0.6);

        foreach (var name in new[] { "Lumi", "Knoll", "Tawa" })
        {
            Assert.Equal(name, Game.TextOf("UIRoleObtainedView/Profile"));
            Tap("Confirm");
        }

        Assert.False(Views.PanelIsOpen<UIRoleObtainedView>());
    }

    [Fact]
    public void HeroesWhoseWelcomeWasBrokenOffFollowTheNextOne()
    {
        Array.ForEach([Lumi, Knoll], id => Store.AddOneRole(id, notify: true));
        Game.Play(0.6);
        // Closing the view directly, without Confirm, breaks the chain: Knoll's welcome stays
        // queued but doesn't open by itself.
        Views.Close<UIRoleObtainedView>();
        Game.Play(0.6);
        Store.AddOneRole(Tawa, notify: true);
        Game.Play(0.6);

        // The newest hero comes first, then the one left waiting. Lumi was already on screen and
        // isn't repeated.
        Assert.Equal("Tawa", Game.TextOf("UIRoleObtainedView/Profile"));
        Tap("Confirm");
        Assert.Equal("Knoll", Game.TextOf("UIRoleObtainedView/Profile"));
        Tap("Confirm");

        Assert.False(Views.PanelIsOpen<UIRoleObtainedView>());
    }

    [Fact]
    public void HoldingTheButtonFeedsCrystalsUntilTheyRunOut_AndComplainsOnce()
    {
        Own(Rumbo, level: 13);
        var before = Store.GetTotleExp(Rumbo);
        Give(Crystals, 4);
        Open<UIRoleView>();

        Tap("Intensify");
        Assert.Equal(3, Balance(Crystals));
        // The tap used one crystal and the hold uses the other three. The button stays pressed
        // after that, yet the shortage may be reported only once.
        Game.Host.Hold(Game.Host.Require<Widget>("Intensify"), 2);

        Assert.Equal(4 * Roles.GetIncreaseExpOfPerCrystal, Store.GetTotleExp(Rumbo) - before);
        Assert.Single(Toasts);
        Assert.True(Views.PanelIsOpen<UILackView>());
    }

    [Fact]
    public void HoldingStopsAtTheLevelCap_AndEachUnlockIsAnnounced()
    {
        Own(Rumbo, level: 19);
        Give(Crystals, 1000);
        Open<UIRoleView>();

        Game.Host.Hold(Game.Host.Require<Widget>("Intensify"), 8);

        var (level, spare) = Roles.GetRole_Level_Exp(Rumbo);
        Assert.Equal(20, level);
        // Feeding stops with the crystal that reaches the cap, so the experience left over is less
        // than one crystal is worth.
        Assert.InRange(spare, 0, Roles.GetIncreaseExpOfPerCrystal - 1);
        Assert.StartsWith("Critical damage +", Game.TextOf("UIRoleUpgradeView/Text"));
    }

    [Fact]
    public void AnEffectExplainsItselfUntilTappedAgain_AndASkillListsWhatIsStillLocked()
    {
        Own(Rumbo, level: 12);
        Open<UIRoleView>();

        Tap("Effect1");
        Assert.StartsWith("Attack +", Game.TextOf("TipTitle"));
        Assert.False(Game.IsShown("TipNote"));
        Tap("Effect3");
        // At level 12 the first effect is active and shows no note, while the third is still
        // locked and names its level. Tapping another effect switches the tip; tapping the same
        // one again closes it.
        Assert.Equal("Unlocks at level 20", Game.TextOf("TipNote"));
        Tap("Effect3");
        Assert.False(Game.IsShown("Tip"));

        Tap("Skill10011");
        var rows = Views.GetPanelView<UIRolePassiveSkillView>().Ui.Levels;
        // An active condition marks a locked row, so the first two skill levels are already
        // available.
        Assert.Equal([false, false, true, true, true], rows.Select(row => row.Condition.Active));
        Assert.Equal("Unlocks at hero level 25", rows[2].Condition.Text);
    }

    [Fact]
    public void TheVideoButtonPaysCrystalsUntilTheDaysVideosAreGone()
    {
        var view = Open<UIRoleView>();

        for (var video = 0; video < 3; video++)
        {
            Game.WatchVideo("UIRoleView/Video");
            Game.Skip(TimeSpan.FromMinutes(1));
        }

        // Three videos pay 20 crystals each, and after the third the button is gone.
        Assert.Equal((60, false), (Balance(Crystals), view.Ui.Video.Active));
    }

    [Fact]
    public void AHeroOfAnEventIsObtainedWhereItsScreenLeads()
    {
        const int Sokko = 110;
        Unlock(SystemIds.Activities, SystemIds.ActivityShop, SystemIds.ActivityPass);
        ActivitySystem.GetInstance().StartNow(ActivityIds.Parade);
        ActivitySystem.GetInstance().StartNow(ActivityIds.GuidePass);

        Open<UIRoleView>(new UIRoleModel(Sokko, OpenSource.Collection));
        Tap("Obtain");
        Assert.True(Views.PanelIsOpen<UINewPassView>());
        // The pass is the right destination only if one of its tasks really pays pieces of this
        // hero.
        Assert.Contains(NewPassSystem.GetInstance().Tasks, task => task.Prize.Goods is { Type: DropContentItemType.RolePiece, ID: Sokko });

        Open<UIRoleView>(new UIRoleModel(Knoll, OpenSource.Collection));
        Give(GameConstants.CURRENCY_TYPE_COIN_IN_ACTIVITY, 800);
        Tap("Obtain", "UIActivityShopView/Ware8/Buy");
        Assert.True(Store.IsOwnThisRole(Knoll));

        Unlock(SystemIds.RoleCardGacha);
        // After 31 days the events no longer lead anywhere, so the same button must open the card
        // draw unlocked just before.
        Game.Restart(TimeSpan.FromDays(31));
        Open<UIRoleView>(new UIRoleModel(Sokko, OpenSource.Collection));
        Tap("Obtain");
        Assert.True(Views.PanelIsOpen<UIGachaRoleCardView>());
    }

    [Fact]
    public void APreviewShowsAStrangerFullyGrown_ExceptForTheStars()
    {
        UITipsHelper.DisplayTips(UITipsType.RoleTips, Tawa);
        Game.Play(0.6);

        var locked = Views.GetPanelView<UIRoleTipsView>().Root!.GetAllBelow<Image>().Where(image => image.Grey);
        // Tawa isn't owned, yet the preview shows all effects but the sixth as unlocked; that one
        // depends on stars.
        Assert.Equal("Effect6", Assert.Single(locked).Parent!.Name);
    }

    [Fact]
    public void ACardOfAnotherPlayersUnknownHeroHides()
    {
        var card = UIRoleItemComponents.Create(CanvasRoot.Main).Root;

        card.Show(RoleCardState.Of(new RoleInfo { ItemData = new ItemData { ItemId = 999, PropLevel = 3 } }));
        Assert.False(card.Active);

        // The same card is used again, so hiding it for an unknown hero must not be permanent.
        card.Show(RoleCardState.Of(new RoleInfo { ItemData = new ItemData { ItemId = Lumi, PropLevel = 3, StarLevel = 2 } }));
        Assert.Equal((true, "Lv.3"), (card.Active, card.Require<Label>("Level").Text));
    }
}
