using static Game.Players.HeadProxy.AvatarTableData;

namespace Game.Modes.Arena;

/// <summary>A prize of a rank. A title frame is shown at its full width, as it will look on the player's card.</summary>
public sealed class UIArenaRankDescItemIcon : Widget
{
    private DropResultItem? _item;

    private UIArenaRankDescItemIconComponents Parts => field ??= UIArenaRankDescItemIconComponents.Bind(this);

    public void Open(DropResultItem item)
    {
        _item = item;
        var isTitleFrame = item.Type == DropContentItemType.Avatar
            && Rows<HeadProxy.AvatarTableData>.Find(item.ID)?.avatarType == AvatarType.TitleFrame;
        (Parts.TitleFrame.Active, Parts.Card.Active) = (isTitleFrame, !isTitleFrame);
        Width = isTitleFrame ? Parts.TitleFrame.Width : Parts.Card.Width;
        Parts.Card.Show(item);
        if (isTitleFrame)
        {
            UICommonTools.LoadTitleFrame(Parts.TitleFrame, $"{item.ID}");
        }
    }

    protected override void OnBuilt() => Parts.TitleFrame.Clicked.Add(() => UICommonTools.ClickDropItem(_item!, Position));
}
