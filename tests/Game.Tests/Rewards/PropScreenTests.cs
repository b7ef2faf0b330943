/*
 * Drives the skill, equipment, merge and title features through a booted TestGame and compares
 * what the screens show with the systems behind them. Tests set up props or attributes straight on
 * the systems, then open a view and tap widgets by name. xUnit creates a new instance of the class
 * for each test, so each one boots and disposes a game of its own. The systems are looked up at
 * each use, which keeps the checks valid after a Restart.
 */
using static Game.Config.GameConstants;

namespace Game.Tests;

public sealed class PropScreenTests : IDisposable
{
    private const int Twig = 4001;
    private const int RollingPin = 4002;

    private readonly TestGame _game = TestGame.Boot();

    private static PropGrowthSystem Props => SystemsManager.GetInstance().PropGrowthSystem;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void ASkillWithAHighestLevelOfItsOwnStopsThereAndAsksForNoMore()
    {
        const int fist = 2001;
        Props.AddProp(fist, 1);
        // Level 79 with 1000 copies leaves room for exactly one upgrade; at 80 the refusal has to
        // come from the level.
        Props.ProxyLogic.SetPropLevel(fist, 79);
        Props.ProxyLogic.AddPropCount(fist, 1000);

        Assert.True(Props.EnableUpgrade(fist) && Props.IntensifyProp(PROP_TYPE_SKILL, fist));
        Assert.Equal((80, false, true), (Props.ProxyLogic.GetPropLevel(fist), Props.EnableUpgrade(fist), Props.IsMaxLevel(fist)));
    }

    [Fact]
    public void APieceIsComparedWornAndStillWornAfterARestart()
    {
        Props.AddProps(PROP_TYPE_EQUIPMENT, [Twig, RollingPin], 1);
        Open<UIEquipmentView>();

        // With nothing worn, nothing is chosen either.
        Assert.Equal("Lv.1", _game.TextOf("UIEquipmentView/Level"));
        Assert.False(_game.Host.Require<Button>("UIEquipmentView/Equip").Interactable);

        Tap("1_4002");
        Tap("Equip");
        Assert.False(_game.Host.Require<Button>("UIEquipmentView/Equip").Interactable);

        Tap("1_4001");
        // RollingPin is worn by now, so choosing the weaker Twig must show a loss.
        Assert.StartsWith("-", _game.TextOf("Difference"));

        _game.Restart();
        Assert.Equal(RollingPin, EquipmentProxy.GetInstance().CurrentEquippedWeaponID);
    }

    [Fact]
    public void UpgradingAllShowsTheMergeFirstAndThenTheLevels()
    {
        Props.AddProp(Twig, 10);
        // At its highest level Twig can't use copies for itself, so all ten go into merging: 10
        // consumed for 2 made.
        Props.SetPropLevel(Twig, Props.tableDatas.GetMaxLevel(PROP_TYPE_EQUIPMENT));
        Open<UIEquipmentView>();

        Tap("IntensifyAll");
        Assert.Equal(("10", "2"), (_game.TextOf("Consumed"), _game.TextOf("Made")));
        Assert.False(_game.IsShown("UIIntensifyView"));

        // The level view waits until the merge view is closed.
        UIManager.GetInstance().Close<UIPropMergeView>();
        _game.Play(0.5);
        Assert.Equal(("1", "2"), (_game.TextOf("UIIntensifyView/Before"), _game.TextOf("UIIntensifyView/After")));
    }

    [Fact]
    public void AReachedTitlePaysItsAwardOnce()
    {
        var titles = TitleSystem.GetInstance();
        var first = titles.tableDatas.tableDatas[0];
        Assert.Null(titles.tableDatas.GetMatchingResult(first.fcv));
        Assert.False(titles.Claim(first));
        SystemsManager.GetInstance().AttributeGrowthSystem.ProxyLogic.AddAttributeLVOriginalData(COMBAT_ATTRIBUTE_ATTACK_POWER, 40);
        _game.Restart();
        // Read after the restart, so the difference of 30 covers only the tap on the award.
        var diamonds = Wallet.GetNumber(CURRENCY_TYPE_DIAMOND);
        Open<UISetting_AppellationView>();

        _game.Host.Tap(UIManager.GetInstance().GetPanelView<UISetting_AppellationView>().Ui.Titles[0].Award);

        Assert.Equal(diamonds + 30, Wallet.GetNumber(CURRENCY_TYPE_DIAMOND));
        Assert.False(TitleSystem.GetInstance().RefreshPlayerTitleRed());
        Assert.False(TitleSystem.GetInstance().Claim(first));
    }

    private void Open<TView>() where TView : UIBaseView
    {
        UIManager.GetInstance().Open<TView>();
        _game.Play(1);
    }

    private void Tap(params string[] widgets) => _game.TapInTurn(widgets);
}
