/*
 * Lists the chance and some sample props of each quality at one summon level, and pages through
 * the levels of the model's prop type. Opening only stores the player's own level;
 * RefreshLocalizationFunction draws it, and the two arrows go through ShowLevel as well.
 */
namespace Game.Meta;

/// <summary>The odds of each quality, level by level.</summary>
public sealed class UIShop_ChanceMsgView : UIBaseView<UIShop_ChanceMsgComponents, UIShop_ChanceMsgModel>
{
    private int _level;

    private static SummonSystemTableDatas Tables => SummonSystem.GetInstance().tableDatas;

    public override UIModel CreateSample()
    {
        SummonProxy.GetInstance().SetSummonLevelAndTimes(GameConstants.PROP_TYPE_SKILL, 10, 0);
        return new UIShop_ChanceMsgModel(GameConstants.PROP_TYPE_SKILL);
    }

    protected override void OnLoadedFunction()
    {
        Ui.Previous.Clicked.Add(() => ShowLevel(_level - 1));
        Ui.Next.Clicked.Add(() => ShowLevel(_level + 1));
    }

    protected override void OnOpenFunction() => _level = SummonSystem.LevelOf(Model.PropType);

    protected override void RefreshLocalizationFunction() => ShowLevel(_level);

    private void ShowLevel(int level)
    {
        // A level without a row leaves both the page and _level as they were, so a step past
        // either end changes nothing.
        if (Tables.GetTableData(Model.PropType, level) is not { } row)
        {
            return;
        }

        _level = level;
        Ui.Level.Format("抽卡概率界面文字key02", level);
        Ui.Previous.Active = level > 1;
        Ui.Next.Active = level < Tables.GetMaxLevel(Model.PropType);
        Ui.Lines.Show(row.quality_probability, (line, odds) =>
        {
            // Weights are relative: 30 in a total of 120 gives 0.25. The floor of 1 keeps a row of
            // zero weights from dividing by zero.
            var chance = odds.Weight / (float)Math.Max(1, row.totalProbability);
            var props = PropTableDatas.GetInstance().GetAllPropByQuality(Model.PropType, odds.Quality);
            line.Quality.Show(odds.Quality);
            line.Chance.Text = UIHelper.FormatPercent(chance, "F4");
            line.Props.Show([.. props.Take(line.Props.Columns).Select(id => new DropResultItem(DropContentItemType.Item, id, 0))]);
        });
        Ui.Lines.Parent.Cascade();
    }
}
