/// <summary>A team as a picker edits it; nothing is kept until the picker is confirmed.</summary>
public sealed class TeamDraft
{
    private readonly LineupBoard _board;
    private readonly int _places;

    public TeamDraft(LineupBoard board, int places)
    {
        (_board, _places) = (board, places);
        board.PlaceTapped.Add(Toggle);
        board.Cards.CardTapped.Add(card => Toggle(card.RoleID));
    }

    public List<int> RoleIDs { get; private set; } = [];

    public Signal Changed { get; } = new();

    /// <summary>Starts from the stored team, or from the current hero if there is none.</summary>
    public void Begin(IEnumerable<int> stored)
    {
        RoleIDs = [.. stored.DefaultIfEmpty(RoleProxy.GetInstance().CurrentRoleID)];
        Show();
        _board.Cards.PlayEntrance();
    }

    /// <summary>Whether somebody would fight; tells the player if not.</summary>
    public bool Confirm()
    {
        if (RoleIDs.Count == 0)
        {
            UICommonTools.ShowTips("主角替换提示文字");
        }

        return RoleIDs.Count > 0;
    }

    private void Toggle(int roleID)
    {
        if (!RoleIDs.Remove(roleID) && RoleIDs.Count < _places && RoleProxy.GetInstance().IsOwnThisRole(roleID))
        {
            RoleIDs.Add(roleID);
        }

        Show();
        _board.GlideTo(RoleIDs.Count - 1);
    }

    private void Show()
    {
        _board.ShowPlaces(RoleIDs, _places, numbered: _places);
        _board.Cards.Show(RoleRoster.ByGrowth(), card => card.IsChosen = card.IsFighting = RoleIDs.Contains(card.State.RoleID));
        Changed.Raise();
    }
}
