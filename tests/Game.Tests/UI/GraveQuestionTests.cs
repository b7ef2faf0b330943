/*
 * Checks that the enter key neither answers a weighty question nor presses a button that spends or
 * surrenders something. A dictionary describes how to reach each question: the view, the buttons
 * to tap and an optional preparation. The theory receives only the dictionary's keys and looks the
 * rest up, then presses enter and finally answers by a tap. A second test opens a list of views
 * and watches one button in each while enter is pressed.
 */
using Game.Events.Stomp;
using Game.Modes.BlocWar;
using Game.Modes.Dungeons;
using Game.Modes.Fishing;
using Game.Modes.Lord;
using static Game.Config.GameConstants;

namespace Game.Tests;

/// <summary>The enter key pays nothing and gives nothing up, however long the question has stood there.</summary>
public sealed class GraveQuestionTests : ContestTest
{
    /// <summary>
    /// The question counts as open for as long as this button is shown.
    /// </summary>
    private const string Answer = "Confirm";

    private static readonly Dictionary<string, Question> Questions = new()
    {
        ["Going home from the ring raid"] = new(nameof(UIAssaultDungeonChooseTagView), "Close"),
        ["Leaving the stomp"] = new(nameof(UIMonsterStompGameMainView), "Close") { Prepare = static test => test.PlayStomp() },
        ["A bang for the stomp"] = new(nameof(UIMonsterStompGameMainView), "Bang") { Prepare = static test => test.PlayStomp() },
        ["Feeding the wings up to the next level"] = new(nameof(UIWingView), "FastUpgrade"),
        ["Rolling a precious trait away"] = new(nameof(UITraitView), "Roll")
        {
            Prepare = static _ => TraitProxy.GetInstance().SetTrait(0, Rows<TraitTableData>.All.MaxBy(trait => trait.Grade_type)!.ID, 0),
        },
        ["Writing over saved traits"] = new(nameof(UITraitSaveView), "Save"),
        ["Taking back a page of lessons"] = new(nameof(UIProficiencyView), "Reset"),
        ["Spilling elixir"] = new(nameof(UIAlchemyView), "Receive") { Prepare = static _ => Give(CURRENCY_TYPE_ALCHEMY, 10_000) },
        ["Waking a hero in a city war"] = new(nameof(UIBlocWarChooseRoleView), "100")
        {
            Prepare = static _ =>
            {
                // A hero without health and one recovery coin are what the tap on role 100 needs
                // to raise the question.
                BlocWarProxy.GetInstance().Data.RoleHp[Player.Default_RoleID] = 0;
                Give(CURRENCY_TYPE_BLOCWAR_RECOVERYITEM_COIN, 1);
            },
        },
        ["Letting a sidekick go"] = new(nameof(UILordMainView), "Act")
        {
            Prepare = static test =>
            {
                test.ConquerSomebody();
                test.Restart(hoursAway: 0);
                test.Game.Play(1);
            },
        },
        ["Swapping a fish of the aquarium"] = new(nameof(UIFishingResultView), "Act")
        {
            Prepare = static _ =>
            {
                // Fills the free places for the caught fish's group, so that one more fish can
                // only be swapped in. The condition reads the current fish anew on each pass.
                while (FishbowlProxy.GetInstance().Places(FishingResultProxy.GetInstance().Fish.Item.Group).Contains(null))
                {
                    FishbowlSystem.Current.AddFromHook(null);
                    // Supplies the next catch, as the last one has just gone into the aquarium.
                    Views.GetPanelView<UIFishingResultView>().CreateSample();
                }
            },
        },
        ["Unlinking an account"] = new(nameof(UIAccountBindView), "BindFacebook BindFacebook")
        {
            Prepare = static test => _ = new FakePlatforms(),
        },
    };

    public static TheoryData<string> Names => [.. Questions.Keys];

    [Theory]
    [MemberData(nameof(Names))]
    public void TheEnterKeyLeavesAGraveQuestionOpen(string name)
    {
        var (view, way) = (Questions[name].View, Questions[name].Way);
        // The sample comes before the preparation, so that what the preparation sets, such as the
        // trait in slot 0, is in force when the view opens.
        var sample = Views.GetPanelView(view)!.CreateSample();
        Questions[name].Prepare(this);
        // Some preparations bring the view up themselves; it is then used as it stands.
        if (!Views.PanelIsOpen(view))
        {
            Views.OpenSample(view, sample);
            Game.Play(1);
        }

        // Prefixes each button with its view, so "Close" becomes "UIWingView/Close" if the view is
        // UIWingView.
        Tap([.. way.Split(' ').Select(button => $"{view}/{button}")]);
        Game.Play(2);
        Assert.True(Game.IsShown(Answer));
        Game.Host.Press(Key.Enter);
        Game.Play(1);
        Assert.True(Game.IsShown(Answer));

        // A tap must still close the question, which proves that it was answerable and not merely
        // stuck.
        Tap(Answer);
        Assert.False(Game.IsShown(Answer));
    }

    [Fact]
    public void TheEnterKeyPressesNoButtonThatSpendsOrGivesUp()
    {
        string[] buttons =
        [
            "UIFishRestaurantTipsView/Serve", "UIStarryBaseStarView/Steal", "UIStarryBaseStarPopupView/EndOccupy",
            "UIStarryBaseStarTurnOnShieldView/TurnOnShield", "UIAlchemyVipView/Buy", "UIBuyInBulkView/Buy", "UILordHelpView/Help",
            "UIRolePromoteView/Promote", "UITillView/Pay", "UIManorBuildView/Build", "UIManorBuildingDetailView/Upgrade",
            "UIManorWelfareLotteryView/Buy",
        ];
        foreach (var path in buttons)
        {
            // Starts each round without the previous view, which could otherwise take the key
            // press.
            UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
            Views.OpenSample(path.Split('/')[0]);
            Game.Play(2);
            var (button, isPressed) = (Game.Host.Require<Button>(path), false);
            button.Clicked.Add(() => isPressed = true);
            Game.Host.Press(Key.Enter);
            // A disabled button would ignore enter anyway, so it must be interactable for the
            // result to mean anything. The path is included only to name the culprit on failure.
            Assert.Equal((path, true, false), (path, button.Interactable, isPressed));
        }
    }

    /// <param name="Way">What is tapped in turn until the question comes up.</param>
    private sealed record Question(string View, string Way)
    {
        /// <summary>
        /// Does nothing by default, for questions that the sample alone can raise.
        /// </summary>
        public Action<GraveQuestionTests> Prepare { get; init; } = static _ => { };
    }
}
