namespace Game.Roles;

/// <summary>The window with every hero's card, the chosen hero's pieces and constellation, and the sum of all levels.</summary>
public sealed class RoleRosterPanel : Image
{
    private int _chosenID;

    public RoleCardList Cards => Parts.Cards;

    /// <summary>When a card with this hero's id shows a red point.</summary>
    public Func<int, bool> HasNews { get; set; } = _ => false;

    private static RoleSystem Roles => SystemsManager.GetInstance().roleSystem;

    private RoleRosterPanelComponents Parts => field ??= RoleRosterPanelComponents.Bind(this);

    public void Show(RoleTableData chosen)
    {
        _chosenID = chosen.roleID;

        // The card is too small for a mark that could be read.
        var piece = new DropResultItem(DropContentItemType.RolePiece, _chosenID, 0);
        Parts.Piece.Show(RewardLook.OfCard(piece) with { IsEnough = false }, piece);
        Parts.Pieces.Text = UIHelper.FormatCount(Roles.ProxyLogic.GetRolePiece(_chosenID));
        Parts.Group.Alpha = chosen.collectionIcon.Length > 0 ? 1 : 0;
        Parts.GroupIcon.Show(chosen.collectionIcon);
        Parts.GroupName.Key = chosen.collectionNameKey;
        Parts.LevelSum.Text = $"{Roles.AllRoleLevelSum()}";
        Parts.AddDot.Watch(() => RoleProxy.GetInstance().UniversalRoleFragmentRed);
        Cards.Show(RoleRoster.ByGrowth(Roles.ProxyLogic.CurrentRoleID), Mark);
    }

    protected override void OnBuilt() => Parts.AddPieces.Clicked.Add(OpenConversion);

    private void Mark(UIRoleItemView card)
    {
        var roleID = card.State.RoleID;
        card.IsChosen = roleID == _chosenID;
        card.IsFighting = roleID == Roles.ProxyLogic.CurrentRoleID;
        card.OpensToy = true;
        card.Dot.Watch(() => HasNews(roleID));
        Roles.ProxyLogic.SetRoleNewGet(roleID);
    }

    private void OpenConversion()
    {
        UIManager.GetInstance().Open<UIRoleConvertFragmentsView>(new UIRoleConvertFragmentsModel(_chosenID, needFragments: 0));
        if (RoleProxy.GetInstance().UniversalRoleFragmentRed)
        {
            RoleProxy.GetInstance().UniversalRoleFragmentRed = Parts.AddDot.ActiveValue = false;
        }
    }
}
