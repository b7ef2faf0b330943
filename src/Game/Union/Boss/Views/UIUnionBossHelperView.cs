namespace Game.Union;

/// <summary>The bosses of each weekday, and whom each of them fears.</summary>
public sealed class UIUnionBossHelperView : UIBaseView<UIUnionBossHelperComponents>
{
    private const int Sunday = 7;

    private int _weekday;

    protected override void OnLoadedFunction()
    {
        Ui.Earlier.Clicked.Add(() => Turn(-1));
        Ui.Later.Clicked.Add(() => Turn(1));
    }

    protected override void OnOpenFunction() => _weekday = TimeHelper.GetWeek();

    protected override void RefreshLocalizationFunction()
    {
        Ui.Day.Text = UnionBossInfoTable.DayName(_weekday);
        (Ui.Earlier.Interactable, Ui.Later.Interactable) = (_weekday > 1, _weekday < Sunday);
        Ui.Bosses.Show(UnionBossInfoTable.OfDay(_weekday), static (card, boss) =>
        {
            card.Figure.Figure = boss.Mod;
            card.BossName.Key = boss.Name;
            card.WeakIcon.Show(boss.WeakIcon);
            card.Weakness.Text = boss.WeakText;
        });
    }

    private void Turn(int days)
    {
        _weekday += days;
        RefreshLocalizationFunction();
        Ui.Bosses.Parent.Cascade();
    }
}
