namespace Game.Union;

/// <summary>How a union works, a paragraph to a row.</summary>
public sealed class UIUnionHelpInfoView : UIBaseView<UIUnionHelpInfoComponents>
{
    /// <summary>Ends each paragraph.</summary>
    private const string Break = "<br>";

    protected override void RefreshLocalizationFunction() =>
        Ui.Rows.Show(Localization.Format("联盟本地化key21").Split(Break)[..^1], static (row, text) => row.Info.Text = text);
}
