/*
 * Renders the lines that the model has prepared; it does not ask which kind of list it holds.
 * ShowLine decides from the Medal and Faction of each line which parts appear, and looks up the
 * items of its drop.
 */
namespace Game.Modes.BlocWar;

/// <summary>Lists a ladder of progress rewards, or the prizes of the final ranks.</summary>
public sealed class UIBlocWarRewardListView : UIBaseView<UIBlocWarRewardListComponents, UIBlocWarRewardListModel>
{
    public override UIModel CreateSample() => UIBlocWarRewardListModel.PersonalRanks();

    protected override void OnOpenFunction()
    {
        Ui.Panel.Title.Key = Model.TitleKey;
        Ui.Lines.Show(Model.Lines, ShowLine);
        Ui.Lines.Parent.Cascade();
    }

    private static void ShowLine(UIBlocWarRewardListComponents.Line line, BlocWarReward reward)
    {
        line.Medal.Active = reward.Medal > 0;
        line.Medal.Show(reward.Medal);
        // A medal replaces the icon, except on faction lines, which show both the medal and the
        // flag.
        line.Icon.Active = reward.Medal == 0 || reward.Faction != null;
        line.Icon.Show(reward.Icon);
        line.Words.Text = reward.Text;
        line.Root.Show(reward.Faction?.Icon6 ?? "ui-card");
        line.Stripe.Active = reward.Faction != null;
        line.Stripe.Show(reward.Faction?.Icon7);
        line.Mine.Active = reward.Faction != null && reward.Faction.ID == BlocWarProxy.GetInstance().GroupID;
        var items = DropSystem.GetInstance().GetPossibleDrop(reward.DropID).Items;
        // Cut to the line's own limit, which is int.MaxValue unless the model sets one.
        line.Items.Show([.. items.Take(reward.ShownItems)]);
        // Runs after Show, because the cards for this line's items must be in place before they
        // can be marked.
        foreach (var card in line.Items.Cards)
        {
            card.Root.IsClaimed = reward.IsTaken;
        }
    }
}
