/*
 * Shows the houses that fit the plot's constellation as cards and builds the chosen one. A tap on
 * a card only stores the choice in _selected and redraws; the build button acts on it and closes
 * the view. A tap on a board item closes the view too.
 */
namespace Game.Modes.Manor;

/// <summary>Puts one of the houses of its constellation on an empty plot.</summary>
public sealed class UIManorBuildView : UIBaseView<UIManorBuildComponents, UIManorSquareModel>
{
    /// <summary>
    /// Null until a card is tapped. Opening clears it, so a choice made for one plot does not carry
    /// over to the next.
    /// </summary>
    private ManorBuildingGrade? _selected;

    public override UIModel CreateSample() => ManorSample.Square(ManorItemLogicType.BaseBuilding);

    protected override void OnLoadedFunction() => Ui.Build.Clicked.Add(Build);

    protected override void OnOpenFunction()
    {
        _selected = null;
        MSG_MANOR_CLICK_ITEM.Listen(OpenScope, _ => CloseSelf());
    }

    protected override void RefreshLocalizationFunction()
    {
        var group = Rows<CollectionGroupTableData>.Get(Model.Square.CollectionID);
        var grades = Rows<ManorBuildingGrade>.All.Where(grade => grade.Collection == Model.Square.CollectionID);
        Ui.Sign.Show(group.Icon);
        Ui.Group.Format("庄园所属星座key01", group.Name);
        // False sorts before true, so houses that have reached their limit come last.
        Ui.Cards.Show([.. grades.OrderBy(ManorHelper.IsBuildingLimit)], ShowCard);
    }

    private void ShowCard(UIManorBuildComponents.Card card, ManorBuildingGrade grade)
    {
        var (look, isFull) = (Rows<ManorBuildingType>.Get(grade.ID), ManorHelper.IsBuildingLimit(grade));
        (card.Root.Name, card.House.Figure, card.Title.Key) = ($"House{grade.ID}", look.BuildingIcon, look.BuildingNameKey);
        UIHelper.SetCoinIcon(card.Coin, grade.OutputID);
        card.Output.Text = UIHelper.FormatAmount(grade.OutputID, grade.GetArriveOutput(1));
        card.Hourly.Format("庄园界面文字key03", UIHelper.FormatAmount(grade.OutputID, grade.GetTimeOutput(1)));
        card.Count.Text = $"{ManorHelper.GetBuildingCount(grade.ID)}/{grade.MaxNum}";
        (card.Full.Active, card.Chosen.Active) = (isFull, grade == _selected);
        card.Root.RestsFor(isFull ? "manor_house_limit" : null);
        // Set rather than Add, because each redraw runs this again and the handler must belong to
        // the grade now on the card.
        card.Root.Clicked.Set(() =>
        {
            _selected = grade;
            card.House.Bump();
            // Redraws all the cards, which takes the mark off the one chosen before.
            RefreshLocalizationFunction();
        });
    }

    private void Build()
    {
        if (_selected is not { } grade)
        {
            UICommonTools.ShowTips("tips文字key19");
            return;
        }

        // Cleared before building, so a second tap finds no choice and cannot build twice.
        _selected = null;
        ManorHelper.Build(Model.Square, grade);
        CloseSelf();
    }
}
