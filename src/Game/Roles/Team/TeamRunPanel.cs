namespace Game.Roles;

/// <summary>Covers the lower screen while heroes fight in turn: who has fallen, who fights, who waits, and the way out.</summary>
public sealed class TeamRunPanel : Box
{
    public const int MostPlaces = 4;

    private const float LowPlace = 326;

    private static readonly Color FallenTint = new(0.5f, 0.5f, 0.5f, 1);

    private readonly List<string> _heirlooms = [];
    private IReadOnlyList<int> _team = [];
    private Func<int, string> _noteOf = _ => "";
    private int _fallen;
    private int _places;
    private string _emptyNote = "";

    public Button Exit => Parts.Exit;

    /// <summary>Marks every living hero as fighting, not only the one in front.</summary>
    public bool AllFight { get; set; }

    /// <summary>Shows each hero by the figure and how it fares, and nothing else.</summary>
    public bool FiguresOnly { get; set; }

    private TeamRunPanelComponents Parts => field ??= TeamRunPanelComponents.Bind(this);

    /// <summary>Follows the fight that has just begun, until the scope ends.</summary>
    /// <param name="noteOf">The line under the hero at a place of the team.</param>
    /// <param name="emptyNote">The line at a place without a hero.</param>
    /// <param name="places">How many heroes the mode would have let in.</param>
    public void Follow(Scope scope, IReadOnlyList<int> team, Func<int, string> noteOf, string emptyNote, int places = MostPlaces)
    {
        (_team, _noteOf, _emptyNote, _fallen, _places, Exit.Interactable) = (team, noteOf, emptyNote, 0, places, true);
        _heirlooms.Clear();
        Parts.Relay.Active = places > 1 && !FiguresOnly && !AllFight;
        MSG_SPRITE_ENTER_DYING_2.Listen(scope, (_, roleID) => OnRoleFell(roleID));
        MSG_HUD_ASSEMBLE_DEATH_SKILL.Listen(scope, (_, giverID, skillID) => OnSkillInherited(giverID, skillID));

        // Leaving during the victory show would throw the win away.
        MSG_EPISODE_JUDGE.Listen(scope, (_, _) => Exit.Interactable = false);
        Refresh();
    }

    /// <summary>For a team whose fallen hero hands the unit over instead of dying in it.</summary>
    public void OnRoleFell(int roleID)
    {
        if (roleID == _team.ElementAtOrDefault(_fallen))
        {
            _fallen++;
            _heirlooms.Clear();
            Refresh();
        }
    }

    private void OnSkillInherited(int giverID, int skillID)
    {
        if (RoleTableDatas.GetInstance().GetRoleSkillCellTableData(giverID, skillID) is { } skill && skill.skillID == skillID)
        {
            _heirlooms.Add(skill.skillIcon);
            Refresh();
        }
    }

    private void Refresh() => Parts.Places.Show([.. Enumerable.Range(0, _places)], (place, index) =>
    {
        var role = index < _team.Count ? RoleTableDatas.GetInstance().GetRoleTableData(_team[index]) : null;
        var (isFallen, isFighting) = (index < _fallen, index == _fallen || (AllFight && index > _fallen));
        place.Root.Name = $"Place{index}";
        place.Scene.Color = Theme.ColorOf(role is null || isFallen ? "common-light" : isFighting ? "rare-light" : "text-lilac");
        place.Stand.Show(role is null ? "ui-stand-empty" : "ui-stand");
        place.Figure.Figure = role?.spineAsset ?? "";
        place.Figure.Color = isFallen ? FallenTint : Color.White;
        place.Figure.Motion = index == _fallen ? "walk" : "idle";
        place.Badge.Active = role != null;
        place.Badge.Grey = !isFighting;
        place.State.Key = isFallen ? "team_fallen" : isFighting ? "team_fighting" : "team_waiting";
        if (FiguresOnly)
        {
            place.Root.Height = LowPlace;
            place.Sign.Active = place.Fighting.Active = place.Note.Active = false;
            return;
        }

        UIHelper.SetImage(place.Sign, role?.collectionIcon);
        place.Fighting.Active = role != null && index == _fallen;
        place.Note.Text = role is null ? _emptyNote : _noteOf(index);
        place.Heirlooms.Show(index == _fallen ? _heirlooms : [], (picture, icon) => picture.Root.Show(icon));
    });
}
