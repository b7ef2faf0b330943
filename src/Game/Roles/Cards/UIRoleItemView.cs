namespace Game.Roles;

/// <summary>The card of a hero, the player's own or another's: a living figure, level, stars, and pieces or power.</summary>
public sealed class UIRoleItemView : Button
{
    private const string LockedFrame = "ui-item-common";
    private const float UprightShape = 0.9f;
    private const float UprightCrop = 56;
    private const float GroundMargin = 12;

    public RoleCardState State { get; private set; } = new(0, 0, 0);

    public RedpointNode Dot => Parts.Dot;

    public bool IsChosen { get => Parts.Ring.Active; set => Parts.Ring.Active = value; }

    public bool IsFighting { get => Parts.Badge.Active; set => Parts.Badge.Active = value; }

    /// <summary>Greys out a hero who cannot fight any more in this run.</summary>
    public bool IsFallen { get => Parts.Fallen.Active; set => Parts.Fallen.Active = Parts.Figure.Grey = value; }

    /// <summary>Veils the card of a hero who must be woken with a tonic.</summary>
    public bool IsResting { get => Parts.Nap.Active; set => Parts.Nap.Active = value; }

    /// <summary>What the veil says about waking them.</summary>
    public string NapNote { set => Parts.NapNote.Text = value; }

    /// <summary>Marks a hero who does better than usual in this mode.</summary>
    public bool IsFavoured { set => Parts.Favoured.Active = value; }

    /// <summary>How often the hero can still fight; one time more is not worth a word.</summary>
    public int RunsLeft
    {
        set
        {
            Parts.Runs.Active = State.IsOwned && value > 1;
            Parts.RunCount.Text = $"{value}";
        }
    }

    /// <summary>Whether a tap on the toy opens the toy screen; otherwise it counts as a tap on the card.</summary>
    public bool OpensToy { get => !Parts.Toy.PassThrough; set => Parts.Toy.PassThrough = !value; }

    /// <summary>A card that has just been chosen is tapped again to take it back.</summary>
    public override int Meaning => HashCode.Combine(base.Meaning, IsChosen);

    private UIRoleItemComponents Parts => field ??= UIRoleItemComponents.Bind(this);

    /// <summary>A hero that the catalogue does not know hides the card.</summary>
    public void Show(RoleCardState state)
    {
        State = state;
        var role = RoleTableDatas.GetInstance().GetRoleTableData(state.RoleID);
        Active = role is not null;
        if (role is not null)
        {
            ShowPicture(role);
            ShowPlate(role);
        }
    }

    protected override void OnBuilt() =>
        OpensToy = IsFighting = IsResting = Parts.Favoured.Active = Parts.Runs.Active = false;

    private void ShowPicture(RoleTableData role)
    {
        Show(State.IsOwned ? role.backgroundAsset : LockedFrame);
        Parts.Figure.Figure = role.spineAsset;

        // Upright heroes are cut at the knees, to show their faces large; low ones would vanish behind the plate.
        Parts.Figure.Bottom = Parts.Figure.Actor.Size is var size && size.Y > size.X * UprightShape ? -UprightCrop : GroundMargin;
        Parts.Figure.Color = State.IsOwned ? Color.White : Theme.ColorOf("locked");
        Parts.Padlock.Active = !State.IsOwned;
        Parts.GroupIcon.Show(role.collectionIcon);
        Parts.Group.Active = role.collectionIcon.Length > 0;
        Parts.Group.Grey = !State.IsOwned;

        Parts.Toy.Active = State.ShowsToy;
        Parts.Toy.Show(RoleFeatures.GetInstance().Toy, role.roleID, State.IsOwned);
    }

    private void ShowPlate(RoleTableData role)
    {
        var showsPower = State is { IsOwned: true, Power: not null };
        Parts.Title.Key = role.roleNameKey;
        Parts.Title.Active = !showsPower;
        Parts.Power.Active = showsPower;
        Parts.PowerText.Text = State.Power is { } power ? UIHelper.FormatAmount(power) : "";

        Parts.Level.Active = Parts.Stars.Active = State.IsOwned;
        Parts.Level.Text = UIHelper.FormatLevel(State.Level);
        Parts.Level.Color = Theme.ColorOf(State.Stars > 0 ? "text-gold" : "white");
        Parts.Stars.SetStarNum(State.Stars);

        Parts.Pieces.Active = State is { IsOwned: true, ShowsToy: true } && !showsPower;
        Parts.PieceCount.Text = UIHelper.FormatCount(State.Pieces);

        Parts.Missing.Active = Parts.Collected.Active = !State.IsOwned;
        Parts.Collected.Value = State.Pieces / (float)Math.Max(1, role.mergeRoleNeedPieceCount);
        Parts.CollectedText.Text = $"{State.Pieces}/{role.mergeRoleNeedPieceCount}";
    }
}
