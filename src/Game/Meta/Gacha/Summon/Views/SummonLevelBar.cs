namespace Game.Meta;

/// <summary>The summon level of a prop type and the way to the next.</summary>
public sealed class SummonLevelBar : Widget
{
    private SummonLevelBarComponents Parts => field ??= SummonLevelBarComponents.Bind(this);

    /// <summary>The news of a risen level, with the best quality that it can draw.</summary>
    public static string UpgradeText(int propType, int level)
    {
        var best = SummonSystem.GetInstance().tableDatas.GetTableData(propType, level)?.BestQuality ?? 1;
        return Localization.Format("商店界面文字key14", PropTableDatas.GetInstance().GetQualityTableData(best)?.ColoredName);
    }

    public void Show(int propType)
    {
        var (level, times) = SummonProxy.GetInstance().GetSummonLevelAndTimes(propType);
        var need = SummonSystem.GetInstance().GetCurrentSummonTableData(propType)?.CountOfUpgrade ?? 0;
        Parts.Level.Text = UIHelper.FormatLevel(level);
        Parts.Bar.Value = times < need ? times / (float)need : 1;
        Parts.Progress.Text = times < need ? $"{times}/{need}" : Localization.Format("商店界面文字key12");
    }
}
