namespace Game.Replay;

/// <summary>The cards of one side's heroes, each waiting, fighting or fallen.</summary>
public sealed class FightTeam : Row
{
    private const int MostCards = 5;

    private FightTeamComponents Parts => field ??= FightTeamComponents.Bind(this);

    public void Show(List<RoleInfo> roles) => Parts.Cards.Show([.. roles.Take(MostCards)], (card, role) =>
    {
        card.Figure.ShowRole((int)(role.ItemData?.ItemId ?? 0));
        card.Power.Text = UIHelper.FormatAmount((OperationData)role.FightData);
    });

    /// <summary>Only the figures, for a list that knows no more.</summary>
    public void Show(List<int> roleIds) => Parts.Cards.Show([.. roleIds.Take(MostCards)], (card, role) =>
    {
        card.Figure.ShowRole(role);
        card.Power.Text = "";
    });

    /// <summary>The heroes before the active one have fallen.</summary>
    public void Mark(int active, bool isFighting)
    {
        for (var place = 0; place < Parts.Cards.Count; place++)
        {
            var card = Parts.Cards[place];
            if (place < active && !card.Fallen.Active)
            {
                card.Root.Bump();
            }

            card.Fallen.Active = card.Figure.Grey = place < active;
            card.Fighting.Active = isFighting && place == active;
        }
    }
}
