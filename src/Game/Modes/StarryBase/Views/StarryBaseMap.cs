using static Game.Modes.StarryBase.StarryBasePlayerInfoModelHelper;

namespace Game.Modes.StarryBase;

/// <summary>The sky of a room, which the player drags and zooms. A tap on a star opens it with a fresh room.</summary>
public sealed class StarryBaseMap : Widget
{
    private const float LeastZoom = 0.55f;
    private const float MostZoom = 1.3f;
    private const float GlideSeconds = 0.4f;

    private float _zoom = 0.9f;
    private (float Distance, float Zoom) _pinchStart = (1, 1);
    private Vector2 _focus;
    private Tween? _glide;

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
            _glide?.Kill();
            _glide = this.TweenValue(() => _focus, LookAt, new Vector2(star.X, star.Y), GlideSeconds).WithEase(Ease.OutCubic).Unscaled();
        }
    }

    protected override void OnBuilt()
    {
        Parts.World.SetScale(_zoom);
        Parts.Surface.Dragged.Add(pointer => LookAt(_focus - (pointer.Delta / _zoom)));
        Parts.Surface.onBeginPinch.Add(distance => _pinchStart = (Math.Max(1, distance), _zoom));
        Parts.Surface.onPinch.Add(distance =>
        {
            _zoom = Math.Clamp(_pinchStart.Zoom * distance / _pinchStart.Distance, LeastZoom, MostZoom);
            LookAt(_focus);
        });
    }

    private void LookAt(Vector2 point)
    {
        var reach = Vector2.Max(Vector2.Zero, (Parts.World.Size - (Size / _zoom)) / 2);
        _focus = Vector2.Clamp(point, -reach, reach);
        Parts.World.SetScale(_zoom);
        Parts.World.LocalPosition = -_focus * _zoom;
        Parts.Far.LocalPosition = -_focus / 16;
    }
}
