using static Game.Modes.StarryBase.UIStarryBaseStarView;

namespace Game.Modes.StarryBase;

/// <summary>The defenders of a star, which the player can change on a free star and on their own.</summary>
public sealed class UIStarryBaseStarLineupView : Image
{
    private eStarViewBelongStatus _status;

    /// <summary>The type of star that the lineup defends.</summary>
    public int StarType { get; private set; }

    private UIStarryBaseStarLineupComponents Parts => field ??= UIStarryBaseStarLineupComponents.Bind(this);

    public void RefreshLocalization(eStarViewBelongStatus status)
    {
        _status = status;
        Parts.Title.Key = status switch
        {
            eStarViewBelongStatus.Free => "据点信息界面key13",
            eStarViewBelongStatus.Mine => "据点信息界面key14",
            _ => "据点信息界面key15",
        };
    }

    public void Refresh(ItemData[] roleDatas, int starType)
    {
        StarType = starType;
        var isOwn = _status != eStarViewBelongStatus.Others;
        Action? change = isOwn ? () => StarryBaseSystem.OpenDefensiveRolesSelectView(StarType) : null;
        Parts.Slots.Show([.. Enumerable.Range(0, StarryBaseSystem.DefensiveRoleQuantity)], (slot, place) =>
        {
            slot.Root.Refresh(roleDatas.ElementAtOrDefault(place), change);
            slot.Root.SetPlusIconAlpha(isOwn);
        });
    }
}
