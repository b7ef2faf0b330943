namespace Game.Modes.BlocWar;

/// <summary>Lists a ladder of progress rewards, or the prizes of the final ranks.</summary>
public sealed class UIBlocWarRewardListView : UIBaseView<UIBlocWarRewardListComponents, UIBlocWarRewardListModel>
{
    public override UIModel CreateSample() => UIBlocWarRewardListModel.PersonalRanks();

    protected override void OnOpenFunction()
    {
        Ui.Panel.Title.Key = Model.TitleKey;
        Ui.Lines.Show(Model.Lines, static (line, reward) =>
        {
            line.Icon.Show(reward.Icon);
            line.Words.Text = reward.Text;
            line.Items.ShowDrop(reward.DropID);
            foreach (var card in line.Items.Cards)
            {
                card.Root.IsClaimed = reward.IsTaken;
            }
        });
        Ui.Lines.Parent.Cascade();
    }
}
