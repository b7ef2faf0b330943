/*
 * Draws one line per title and keeps no state of its own, asking TitleSystem and TitleProxy afresh
 * for each line. Loading hooks up the claim clicks, the localization refresh fills the lines
 * through ShowTitle, and the end of the opening animation scrolls to the title that matters most.
 * A successful claim redraws its own line and plays the reward.
 */
namespace Game.Players;

/// <summary>Every title on a path, with its threshold and its award to claim. The settings screen opens it.</summary>
public sealed class UISetting_AppellationView : UIBaseView<UISetting_AppellationComponents>
{
    private static TitleSystem Titles => TitleSystem.GetInstance();

    protected override void OnLoadedFunction() =>
        Ui.Titles.Show(Titles.tableDatas.tableDatas, (line, title) => line.Award.Clicked.Add(() => Claim(line, title)));

    protected override void OnOpenAnimationDoneFunction()
    {
        var titles = Titles.tableDatas.tableDatas;
        // The lowest claimable title comes first, then the current one; with neither, the list
        // stays where it is.
        if ((titles.FirstOrDefault(Titles.CanClaim) ?? Titles.CurrentTitle) is { } title)
        {
            // A title's index is its position in the sorted list, so it also finds its line.
            Ui.List.GlideTo(Ui.List.OffsetCentering(Ui.Titles[title.index].Root), Theme.NumberOf("count-seconds"));
        }
    }

    protected override void RefreshLocalizationFunction() => Ui.Titles.Show(Titles.tableDatas.tableDatas, ShowTitle);

    private void ShowTitle(UISetting_AppellationComponents.Line line, TitleTableData title)
    {
        // With -1 for no title, even index 0 counts as not reached.
        var reached = Titles.CurrentTitle?.index ?? -1;
        line.Path.Active = !title.isLastOne;
        // The path leads on to the next title, so it lights up once that one is reached: at index
        // 2, paths 0 and 1 are lit and 2 is not.
        line.Path.Color = Theme.ColorOf(reached > title.index ? "legendary" : "paper-line");
        line.Stop.Show(reached >= title.index ? "icon-star" : "icon-star-off");
        line.Current.Active = reached == title.index;
        line.Plate.Show(title.titleBG);
        line.Title.Text = title.ColoredName;
        line.Threshold.Text = title.fcv.ToString();
        line.Award.Show(DropSystem.GetInstance().GetDropResult(title.DropID).Items[0]);
        line.Award.IsClaimed = TitleProxy.GetInstance().IsTaken(title.id);
        line.Dot.ActiveValue = Titles.CanClaim(title);
        line.Award.OpensTips = !Titles.CanClaim(title);
    }

    private void Claim(UISetting_AppellationComponents.Line line, TitleTableData title)
    {
        if (Titles.Claim(title))
        {
            ShowTitle(line, title);
            line.Award.Bump();
            DropPerformer.PlayCurrencyPerformance(DropSystem.GetInstance().GetPossibleDrop(title.DropID).Items, line.Award.Position);
            UIManager.GetInstance().PlayOneShot("collect");
        }
    }
}
