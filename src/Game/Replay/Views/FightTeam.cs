namespace Game.Replay;

/// <summary>The cards of one side's heroes, each waiting, fighting or fallen.</summary>
public sealed class FightTeam : Row
{
    private const int MostCards = 5;

    private FightTeamComponents Parts => field ??= FightTeamComponents.Bind(this);

    public void Show(List<RoleInfo> roles) => Show(
        roles.ConvertAll(role => ((int)(role.ItemData?.ItemId ?? 0), UIHelper.FormatAmount((OperationData)role.FightData))));

    /// <summary>Only the figures, for a list that knows no more.</summary>
    public void Show(List<int> roleIds) => Show(roleIds.ConvertAll(id => (id, "")));

    /// <summary>The heroes before the active one have fallen, and those behind them wait.</summary>
    public void MarkFight(int active)
    {
        MarkFallen(active);
        for (var place = 0; place < Parts.Cards.Count; place++)
        {
            (Parts.Cards[place].Fighting.Active, Parts.Cards[place].Waiting.Active) = (place == active, place > active);
        }
    }

    public void MarkFallen(int count)
    {
        foreach (var card in Parts.Cards.Take(count).Where(card => !card.Fallen.Active))
        {
            card.Fallen.Active = card.Figure.Grey = true;
            card.Root.Bump();
        }
    }

    private void Show(List<(int Id, string Power)> roles) => Parts.Cards.Show([.. roles.Take(MostCards)], (card, role) =>
    {
        card.Figure.ShowRole(role.Id);
        card.Power.Text = role.Power;
        card.Fallen.Active = card.Figure.Grey = card.Fighting.Active = card.Waiting.Active = false;
    });
}
