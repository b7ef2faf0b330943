/*
 * Picks a target level for the main pass's running season and hands the number of levels up to it
 * to the model's action. Changes of the level go through Choose, which clamps it and redraws
 * buttons, text and price together. Buy only checks that the price can be paid; the panel itself
 * spends nothing.
 */
namespace Game.Meta;

/// <summary>Lets the player choose the season level to rise to at once.</summary>
public sealed class UILevelBuyPanel : UIBaseView<UILevelBuyPanelComponents, UILevelBuyModel>
{
    private const int Currency = GameConstants.CURRENCY_TYPE_BLUE_DIAMOND;
    private const float StepSeconds = 1 / 30f;

    private int _level;

    private static LatestPassSystem Pass => LatestPassSystem.GetInstance();

    private static int MinLevel => Pass.CurPassBundle?.Level ?? 0;

    private static int MaxLevel => Pass.CurPassBundle?.PassInfo.PointInfo.Count ?? 0;

    private int Levels => _level - MinLevel;

    public override UIModel CreateSample()
    {
        SystemManagement.GetInstance().ActiveOpenSystem(SystemIds.SeasonPass);
        return new UILevelBuyModel(_ => { });
    }

    protected override void OnLoadedFunction()
    {
        Ui.Left.Clicked.Add(() => Choose(_level - 1));
        Ui.Right.Clicked.Add(() => Choose(_level + 1));
        LongPressListener.Repeat(Ui.Left, () => Choose(_level - 1), lastInterval: StepSeconds);
        LongPressListener.Repeat(Ui.Right, () => Choose(_level + 1), lastInterval: StepSeconds);
        Ui.Buy.Clicked.Add(Buy);
    }

    protected override void OnOpenFunction() => Choose(MinLevel + 1);

    protected override void RefreshLocalizationFunction() => Choose(_level);

    private void Choose(int level)
    {
        // Math.Clamp throws when its minimum exceeds its maximum, so the upper bound is raised to
        // the lower one when no level is left or no season runs.
        _level = Math.Clamp(level, MinLevel + 1, Math.Max(MaxLevel, MinLevel + 1));
        Ui.Left.Interactable = _level > MinLevel + 1;
        Ui.Right.Interactable = _level < MaxLevel;
        Ui.Level.Text = $"{_level}";
        Ui.Explanation.Format("pass买级", _level);
        // One factor is widened to long before the multiplication, so the price can't overflow an
        // int.
        Ui.Buy.ShowCost(Currency, (long)Levels * Pass.LvCost);
    }

    private void Buy()
    {
        if (!CoinProxy.GetInstance().CanAfford(Currency, (long)Levels * Pass.LvCost))
        {
            // Too little currency leaves this panel open and the action uncalled; the callback
            // puts the choice back to the next level.
            UIManager.GetInstance().Open<UILackView>(new UILackModel(Currency, WhileOpen(() => Choose(MinLevel + 1))));
            return;
        }

        CloseSelf();
        Model.OnBuyLevel(Levels);
    }
}
