namespace Game.Roles;

/// <summary>A living hero on a podium, who shows off when tapped. Scale the widget for other sizes.</summary>
public sealed class RoleStage : Widget
{
    private static readonly string[] Tricks = ["roar", "jump", "attack", "stomp"];
    private static readonly Color NotOwned = new(0.5f, 0.5f, 0.5f, 1);

    private int _roleID;
    private int _tricksShown;

    public FigureView Figure => Parts.Figure;

    private RoleStageComponents Parts => field ??= RoleStageComponents.Bind(this);

    /// <summary>Another hero arrives with a hop; one who is not owned stands in the shade.</summary>
    public void Show(int roleID, bool isOwned = true)
    {
        Figure.ShowRole(roleID);
        Figure.Color = isOwned ? Color.White : NotOwned;
        Parts.Rays.Active = Parts.Twinkle.Active = isOwned;
        if (roleID != _roleID)
        {
            _roleID = roleID;
            Figure.PopIn();
            Figure.PlayOnce("jump");
        }
    }

    public void PlayGrowth()
    {
        Parts.Growth.Play();
        Figure.Bump(1.04f);
    }

    public void PlayLevelUp()
    {
        Parts.LevelUp.Play();
        Figure.PlayOnce("cheer");
    }

    protected override void OnBuilt() => Figure.Clicked.Add(() => Figure.PlayOnce(Tricks[_tricksShown++ % Tricks.Length]));
}
