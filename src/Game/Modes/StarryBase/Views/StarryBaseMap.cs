using static Game.Modes.StarryBase.StarryBasePlayerInfoModelHelper;

namespace Game.Modes.StarryBase;

/// <summary>The sky of a room, which the player drags and zooms. A tap on a star opens it with a fresh room.</summary>
public sealed class StarryBaseMap : Widget
{
    private const float StartSize = 11;
    private const float PinchMin = 5;
    private const float PinchMax = 20;
    private const float GlideSeconds = 0.4f;
    private const float FarAway = 30;

    private SceneCamera _camera = null!;

    private StarryBaseMapComponents Parts => field ??= StarryBaseMapComponents.Bind(this);

    public void RefreshAllStar(RoomData room)
    {
        var holders = new Dictionary<int, StarryBasePlayerInfoModel>();
        foreach (var entry in room.Everybody())
        {
            holders[entry.StarID] = entry;
        }

        Parts.Stars.Show(StarryStar.Sky, (item, star) => ShowStar(item, star, holders.GetValueOrDefault(star.ID)));
    }

    public void LookAtMyStar(int starID)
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

    private static void ShowStar(StarryBaseMapComponents.Star item, StarryStar star, StarryBasePlayerInfoModel? holder)
    {
        item.Root.Name = $"Star{star.ID}";
        item.Root.LocalPosition = new Vector2(star.X, star.Y);
        item.Planet.Show(star.Kind.iconName);
        item.Planet.Grey = holder == null;
        item.Shield.Active = holder is { IsProtect: true };
        item.Glow.Active = holder?.UserId == User.UserID;
        item.AddIcon.Active = item.AddTips.Active = holder == null;
        item.PlayerName.Active = item.PlayerFCV.Active = holder != null;
        item.Completed.Active = holder != null && GetOccupyTime(holder, activeOut: false) >= star.Kind.occupationTime_Max;
        item.Guard.Active = holder is { RoleDatas_protect.Length: > 0 };
        if (holder == null)
        {
            StarryBaseTableDatas.GetConstellationMsg(star.Type, out var favoured);
            item.AddTips.Text = favoured + Localization.Format("据点主界面key14");
            item.OutputRate.Format("据点主界面key15", Coin, star.Kind.Rate_Output_Slef_CurrentTier, "");
        }
        else
        {
            ShowHolder(item, star, holder);
        }

        item.Root.Clicked.Set(() =>
        {
            item.Planet.Bump();
            StarryBaseNetWorkHelper.Request_refreshSeize(isOpen =>
            {
                if (isOpen)
                {
                    UIManager.GetInstance().Open<UIStarryBaseStarView>(new UIStarryBaseStarModel(star));
                }
            });
        });
    }

    private static void ShowHolder(StarryBaseMapComponents.Star item, StarryStar star, StarryBasePlayerInfoModel holder)
    {
        if (item.Guard.Active)
        {
            item.Guard.ShowRole((int)holder.RoleDatas_protect[0].ItemId);
        }

        item.PlayerName.Text = UICommonTools.FormatNickNameWithColor(
            item.Glow.Active ? Localization.Format("据点信息界面key02") : holder.Look().DisplayName, holder.NickNameColorId);
        item.PlayerFCV.Text = $"<sprite name=icon-power> {UIHelper.FormatAmount((OperationData)holder.RoleFightData)}";
        FinalSettlement(star.ID, holder, activeOut: false, out var income);
        item.OutputRate.Format("据点主界面key16", Coin + income);
    }
}
