/*
 * Works the skill screen as a player does, by taps on named elements, and checks the page, the
 * bar, the hero and the stored props against each other. The constructor opens one slot and hands
 * out one copy each of Fist and Stomp; the tests build on that start. Skills, Props and Page fetch
 * the live objects on each access, so they remain usable after the game restarts or a view is
 * opened again.
 */
namespace Game.Tests;

public sealed class SkillScreenTests : RoleScreenTest
{
    private const int Fist = 2001;
    private const int Stomp = 2002;
    private const int Snack = 2003;

    public SkillScreenTests()
    {
        // The replace test relies on there being one open slot only, and Snack is left out below
        // so that one skill is not owned.
        Unlock(SystemIds.Skills, SystemIds.SkillSlot1);
        Props.AddProps(GameConstants.PROP_TYPE_SKILL, [Fist, Stomp], 1);
    }

    private static SkillmentSystem Skills => SystemsManager.GetInstance().skillmentSystem;

    private static PropGrowthSystem Props => Skills.PropGrowthSystem;

    private static UISkillmentView Page => Views.GetPanelView<UISkillmentView>();

    private static UISkill_SkillBtnView FirstButton => Views.GetPanelView<UISkillView>().SlotButtons[0];

    /// <summary>
    /// False both when the hero lacks the skill and when he has it without its being equipped.
    /// </summary>
    private static bool HeroHas(int skillId) => Battlefield.Role!.skillManager!.GetSkill(skillId) is { IsEquiped: true };

    [Fact]
    public void AnEmptySlotOfTheBarLeadsToTheScreenAndTheSkillOutlastsARestart()
    {
        // The empty slot of the bar opens the screen, the card opens the selection window, and
        // Equip closes that window again.
        Tap("slot1", Fist, "UISkillmentSelectView/Equip");
        Assert.Equal((Fist, true, false), (FirstButton.SkillID, HeroHas(Fist), Views.PanelIsOpen<UISkillmentSelectView>()));

        Tap("Page0");
        Assert.False(Views.PanelIsOpen<UISkillmentView>());

        Game.Restart();
        // HeroHas reads the role without a null check, so the hero must be there before the
        // assertion below.
        Game.Until(() => Battlefield.Role is not null, "the hero");
        Assert.Equal((Fist, true, false), (FirstButton.SkillID, HeroHas(Fist), Skills.ProxyLogic.Slots[0].playAni));
    }

    [Fact]
    public void WithNoSlotFreeASkillWaitsForTheOneItReplaces()
    {
        // Fist fills the only open slot, so the toggle of Stomp starts a replacement. A tap on the
        // locked socket2 gives its unlock tip and leaves the replacement pending.
        Tap("slot1", $"{Fist}/Toggle", $"{Stomp}/Toggle", "socket2");
        Assert.Equal((true, true, false), (Page.InReplaceState, Game.IsShown("socket1/Hand"), Game.IsShown("socket1/Remove")));
        Assert.Equal([UnlockTip(SystemIds.SkillSlot2)], Toasts);

        // Calls the replacement off: Fist keeps its slot.
        Tap("Exchange");
        Assert.Equal((false, Fist), (Page.InReplaceState, FirstButton.SkillID));

        Tap($"{Stomp}/Toggle", "socket1");
        Assert.Equal((false, Stomp, false, true), (Page.InReplaceState, FirstButton.SkillID, HeroHas(Fist), HeroHas(Stomp)));
        // The last report must show the state after the swap, with Stomp in the first place and
        // "0" for a slot that holds nothing.
        var report = Game.Events.Last(sent => sent.Name == "Skill").Parameters;
        Assert.Equal(("2002", "0"), (report["skilllattice1_id"], report["skilllattice6_id"]));
        Assert.Equal(["2001,1,1", "2002,1,1"], (IEnumerable<string>)report["skill_have"]!);

        Tap("socket1/Remove");
        Assert.Equal((eSkillBtnStatus.Empty, false), (FirstButton.CurrentSkillBtnStatus, HeroHas(Stomp)));
    }

    [Fact]
    public void CopiesLightTheRedPointsUntilTheyAreSpent()
    {
        // A further copy of each skill, on top of those from the constructor, gives both something
        // to grow with.
        Props.AddProps(GameConstants.PROP_TYPE_SKILL, [Fist, Stomp], 1);
        var power = Player.GetInstance().GetCurrentFCV();
        Tap("slot1", Fist, "UISkillmentSelectView/Intensify");
        // Only Fist has grown; the copy of Stomp is still unspent, which is why the red points
        // must stay lit.
        Assert.Equal((2, 1), (Props.ProxyLogic.GetPropLevel(Fist), Props.ProxyLogic.GetPropLevel(Stomp)));
        Assert.True(Page.Ui.BatchIntensifyDot.ActiveValue && RoleFeatures.GetInstance().Skills.ShowsRedpoint());

        Views.Close<UIIntensifyView>();
        UISkillmentView.OnCheckCloseSelect();
        Game.Play(0.5);
        Assert.Equal("Lv.2", Game.TextOf($"{Fist}/Level"));

        Tap("BatchIntensify");
        Assert.Equal(2, Props.ProxyLogic.GetPropLevel(Stomp));
        // Both must be false: with the copies spent there is nothing left to grow and no red point
        // to show.
        Assert.False(Page.Ui.BatchIntensify.Interactable || RoleFeatures.GetInstance().Skills.ShowsRedpoint());
        Assert.True(Player.GetInstance().GetCurrentFCV() > power);
    }

    [Fact]
    public void AFullyGrownSkillSaysSoInsteadOfAskingForCopies()
    {
        Props.ProxyLogic.SetPropLevel(Fist, 100);
        // Plenty of copies are added, so a lack of them cannot be what stops the growth.
        Props.AddProps(GameConstants.PROP_TYPE_SKILL, [Fist], 99);

        Tap("slot1", Fist, "UISkillmentSelectView/Intensify");

        Assert.Equal(["Already at the top level!"], Toasts);
    }

    [Fact]
    public void ASkillThatIsNotOwnedCanBeReadButNotEquipped()
    {
        Tap("slot1", Snack, "UISkillmentSelectView/Equip");

        Assert.Equal("Snack", Game.TextOf("UISkillmentSelectView/Title"));
        // The window opened and showed its title, but the tap on Equip had no effect and the card
        // offers no toggle.
        Assert.False(Skills.ProxyLogic.IsEquiped(Snack) || Game.IsShown($"{Snack}/Toggle"));
    }

    [Theory]
    [InlineData(1306, false)]
    [InlineData(1307, true)]
    public void AGuideLetsACardOpenOnlyInItsOwnStep(int step, bool opens)
    {
        // The screen is opened before the tutorial is switched on, so only the tap on the card is
        // subject to the guide.
        Tap("slot1");
        (Views.InTutorial, Views.TutorialStepID) = (true, step);
        Tap(Fist);

        Assert.Equal(opens, Views.PanelIsOpen<UISkillmentSelectView>());
    }

    [Fact]
    public void TipsOfASkillShowTheProgressOfTheirOwnSetOfProps()
    {
        Props.SetPropLevel(Fist, 3);
        UITipsHelper.DisplayTips(UITipsType.PropTips, Fist);
        Game.Play(0.5);
        Assert.Equal(("Lv.3", "Every 7 s"), (Game.TextOf("UICommonSkillTipsView/Level"), Game.TextOf("CoolDown")));

        // This second set of props is new and empty, so the same skill must show level 1 and no
        // copies, although the main set holds it at level 3.
        Open<UICommonSkillTipsView>(new UICommonSkillTipsModel(Fist, new PropGrowthSystem(belong2MainLevel: false)));
        Assert.Equal(("Lv.1", "0/2"), (Game.TextOf("UICommonSkillTipsView/Level"), Game.TextOf("UICommonSkillTipsView/CopiesText")));
    }
}
