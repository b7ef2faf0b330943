/*
 * Draws one floor of the tower. Init is called with the floor's layer, and SwitchStatus then sets
 * light, door, lamp, boss and team by comparing that layer with the current one. BossGo2Die and
 * OpenDoor play the steps of a cleared floor, and Roles moves the team. The boss and the lamp run
 * endless tweens, so ShowBoss and OnClose kill them before they are set anew or left.
 */
namespace Game.Modes.Dungeons;

/// <summary>One floor of the endless dungeon: passed and grey, lit with the team in it, or dark with its boss pacing up and down.</summary>
public sealed class UIEndlessDungeonItemView : Widget
{
    /// <summary>
    /// With the team on layer 3, bosses stand on layers 3 to 7, and from layer 8 on the floors are
    /// dark and empty.
    /// </summary>
    private const int BossesAhead = 4;
    private const float LookSeconds = 0.5f;
    private const float BossFadeSeconds = 0.38f;
    private const float DoorSeconds = 1.5f;
    private const float LatestPacing = 4;
    private const float PacingSteps = 70;
    /// <summary>
    /// The time for 70 units; the way from one end to the other is twice as long and takes twice
    /// the time.
    /// </summary>
    private const float PacingSeconds = 1.3f;
    private const float LampSwing = 5;
    private const float LampSeconds = 1.4f;

    private string _boss = "";

    public int LayerID { get; private set; }

    public UIEndlessDungeonItemRolesController Roles { get; private set; } = null!;

    private UIEndlessDungeonItemComponents Parts => field ??= UIEndlessDungeonItemComponents.Bind(this);

    /// <summary>Floors lead to the right and to the left by turns.</summary>
    public void Init(EndlessDungeonTableDataItem layer)
    {
        (LayerID, _boss) = (layer.ID, layer.Boss);
        Name = $"Layer-{layer.ID}";
        Parts.Number.Text = $"{layer.ID}";
        // Even layers are mirrored, by a horizontal scale of -1.
        Parts.Scene.LocalScale = new Vector2(layer.ID % 2 == 1 ? 1 : -1, 1);
    }

    /// <summary>Takes the look that the floor has while the team is on the given one.</summary>
    public void SwitchStatus(int currentLayer)
    {
        var isPassed = LayerID < currentLayer;
        var isCurrent = LayerID == currentLayer;
        Fade(Parts.Light, isCurrent);
        Fade(Parts.Grey, isPassed);
        Parts.Sign.Grey = isPassed;
        // A door that is still opening would otherwise go on changing the alpha set on the next
        // line.
        Parts.Door.KillTweens();
        Parts.Door.Alpha = isPassed ? 0 : 1;
        Parts.Lamp.Active = !isPassed;
        ShowBoss(!isPassed && LayerID - currentLayer <= BossesAhead, paces: !isCurrent);
        if (isCurrent)
        {
            ShowTeam();
        }
        else
        {
            Roles.HideRoles();
        }
    }

    /// <summary>The look after the last boss of all: everything is done, and the team stays where it is.</summary>
    public void ShowAllDone()
    {
        // Counting the team as one layer higher makes this floor a passed one, without its boss.
        // That also hides the heroes, so ShowTeam has to follow.
        SwitchStatus(LayerID + 1);
        ShowTeam();
        Roles.StayAtIdlePos();
    }

    public void BossGo2Die(Action then)
    {
        // Ends the pacing, and also a timer still waiting to start it, which would replace the
        // dying motion with walking.
        Parts.Boss.KillTweens();
        Parts.Boss.Motion = "die";
        // The callback runs when the clip has ended, before the body fades out.
        new Sequence().Wait(Parts.Boss.Actor.ClipLength("die")).Call(then).Then(Parts.Boss.TweenAlpha(0, BossFadeSeconds))
            .WithTarget(Parts.Boss).Unscaled();
    }

    public void OpenDoor() => Parts.Door.TweenAlpha(0, DoorSeconds).Unscaled();

    public void OnClose()
    {
        Roles.HideRoles();
        Parts.Boss.KillTweens();
        Parts.Lamp.KillTweens();
    }

    protected override void OnBuilt()
    {
        // The slots have to exist before the controllers are built from them.
        Parts.Slots.Count = EndlessDungeonProxy.MaxRoleCount;
        Roles = new UIEndlessDungeonItemRolesController([.. Parts.Slots.Select(slot => slot.Root)]);
    }

    private static void Fade(Widget look, bool isShown)
    {
        // A fade still running from the last status would pull the alpha the other way.
        look.KillTweens();
        look.TweenAlpha(isShown ? 1 : 0, LookSeconds).Unscaled();
    }

    /// <summary>
    /// An empty team is replaced by the current hero. Besides filling the floor, this keeps the
    /// moves in Roles working, as their callback comes only after a hero has finished.
    /// </summary>
    private void ShowTeam() => Roles.RefreshRoles(
        [.. EndlessDungeonProxy.GetInstance().GetRoleIds().DefaultIfEmpty(RoleProxy.GetInstance().CurrentRoleID)]);

    private void ShowBoss(bool isShown, bool paces)
    {
        var boss = Parts.Boss;
        boss.KillTweens();
        // The lamp's swing never ends by itself, so it is stopped and hung straight even where no
        // boss is shown.
        Parts.Lamp.KillTweens();
        Parts.Lamp.LocalRotation = 0;
        boss.Figure = isShown ? _boss : "";
        if (!isShown)
        {
            return;
        }

        (boss.Motion, boss.Facing, boss.Alpha, boss.LocalPosition) = ("idle", Facing.Left, 0, Vector2.Zero);
        boss.TweenAlpha(1, BossFadeSeconds).Unscaled();
        // A random wait of up to 4 seconds keeps the floors from moving in step. The lamp and the
        // pacing share it, and the current floor starts without one.
        var wait = paces ? Rng.Cosmetic.Range(0, LatestPacing) : 0;
        Parts.Lamp.LocalRotation = -LampSwing;
        Parts.Lamp.TweenRotation(LampSwing, LampSeconds).WithEase(Ease.InOutSine).WithLoops(Tween.Forever, LoopKind.Yoyo)
            .WithDelay(wait).Unscaled();
        // On the current floor the boss stays idle in its place.
        if (paces)
        {
            Tween.Timer(wait, Pace).WithTarget(boss).Unscaled();
        }
    }

    /// <summary>
    /// One round goes from 0 to -70, to 70 and back to 0 in 1.3 + 2.6 + 1.3 = 5.2 seconds. It ends
    /// where it began, so the loop repeats without a jump.
    /// </summary>
    private void Pace()
    {
        var boss = Parts.Boss;
        boss.Motion = "walk";
        new Sequence()
            .Call(() => boss.Facing = Facing.Left).Then(boss.TweenLocalX(-PacingSteps, PacingSeconds))
            .Call(() => boss.Facing = Facing.Right).Then(boss.TweenLocalX(PacingSteps, 2 * PacingSeconds))
            .Call(() => boss.Facing = Facing.Left).Then(boss.TweenLocalX(0, PacingSeconds))
            .WithLoops(Tween.Forever).WithTarget(boss).Unscaled();
    }
}
