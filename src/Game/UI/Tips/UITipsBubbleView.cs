namespace Game.UI;

/// <summary>Explains a currency, an item, an avatar or anything else in a few words; a tap beside it closes it.</summary>
public sealed class UITipsBubbleView : UIBaseView<UITipsBubbleComponents, UITipsBubbleModel>
{
    public override UIModel CreateSample() =>
        new UITipsBubbleModel("icon-gold", "currency_gold", "currency_gold_desc", new Vector2(200, 56));

    protected override void RefreshLocalizationFunction()
    {
        Ui.Icon.Show(Model.IconName);
        Ui.Figure.Figure = Model.FigureName;
        Ui.IconWell.Active = Model.IconName.Length + Model.FigureName.Length > 0;
        UIHelper.SetText(Ui.Title, Localization.Format(Model.TitleKey));
        UIHelper.SetText(Ui.Description, Localization.Format(Model.DescKey));
        Ui.Bubble.PointAt(Model.PositionOnScreen);
    }
}
