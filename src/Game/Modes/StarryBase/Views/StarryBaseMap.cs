using static Game.Modes.StarryBase.StarryBasePlayerInfoModelHelper;

namespace Game.Modes.StarryBase;

/// <summary>The sky of a room, which the player drags and zooms. A tap on a star opens it with a fresh room.</summary>
public sealed class StarryBaseMap : Widget
{
    private const float StartSize = 8.9f;
    private const float PinchMin = 6.2f;
    private const float PinchMax = 14.5f;
    private const float GlideSeconds = 0.4f;
    private const float FarAway = 16;

    private SceneCamera _camera = null!;

    private StarryBaseMapComponents Parts => field ??= StarryBaseMapComponents.Bind(this);

    public void RefreshAllStar(RoomData room) => Parts.Stars.Show(Rows<StarryStar>.All, (item, star) =>
    {
        var holder = room.HolderOf(star.ID);
        item.Root.Name = $"Star{star.ID}";
        item.Root.LocalPosition = new Vector2(star.X, star.Y);
        item.Planet.Show(star.Kind.iconName);
        item.Planet.Alpha = holder == null ? 0.62f : 1;
        item.Glow.Active = holder?.UserId == User.UserID;
        item.Shield.Active = holder is { IsProtect: true };
        item.Completed.Active = holder is { IsComplete: true };
        item.Plus.Active = holder == null;
        item.Guard.Active = holder is { RoleDatas_protect.Length: > 0 };
        if (item.Guard.Active)
        {
            item.Guard.ShowRole(holder!.Defenders.First());
        }

        item.Holder.Text = holder == null ? star.Kind.ConstellationIcons + Localization.Format("据点主界面key14")
            : item.Glow.Active ? Localization.Format("据点信息界面key02") : NickName.Literal(holder.Look.DisplayName);
        item.Output.Text = holder == null
            ? $"{Coin}{star.Kind.Rate_Output_SpeicalTier(StarryBaseProxy.GetInstance().CurrentTier)}/h"
            : $"<sprite name=icon-power>{UIHelper.FormatAmount((OperationData)holder.RoleFightData)}  {Coin}{holder.FinalSettlement}";
        item.Root.Clicked.Set(() =>
        {
            item.Planet.Bump();
            StarryBaseSystem.Refresh(() => UIManager.GetInstance().Open<UIStarryBaseStarView>(new UIStarryBaseStarModel(star)));
        });
    });

    public void LookAtStar(int starID)
    {
        if (Rows<StarryStar>.Find(starID) is { } star)
        {
            _camera.TweenMoveTo(new Vector2(star.X, star.Y), GlideSeconds, ease: Ease.OutCubic);
        }
    }

    protected override void OnBuilt()
    {
        var sky = Rect.FromCenter(Vector2.Zero, Parts.World.Size);
        _camera = Scope.Add(new SceneCamera(sky, StartSize) { pinchMin = PinchMin, pinchMax = PinchMax });
        _camera.LookAt(Vector2.Zero);
        _camera.Follow(Parts.Surface, Scope);
    }

    protected override void Tick(float seconds)
    {
        _camera.Show(Parts.World);
        Parts.Far.LocalPosition = -_camera.Position / FarAway;
    }
}
