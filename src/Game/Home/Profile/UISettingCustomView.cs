/*
 * Lists the avatars of one kind at a time and previews the selected one on the player's look. A
 * change of tab goes through ShowKind, which rebuilds _choices and selects the one in use; a click
 * on an item goes through Select. Both end in ShowChoices, which redraws items, preview and button
 * from _choices and _selected. Nothing is applied to the profile until Use is pressed.
 */
using AvatarType = Game.Players.HeadProxy.AvatarTableData.AvatarType;

namespace Game.Home;

/// <summary>The wardrobe: head icons, head frames, title frames and name colours, each tried on in the preview before it is used.</summary>
public sealed class UISettingCustomView : UIBaseView<UISettingCustomComponents>
{
    private const float CellHeight = 212;
    private const float PortraitSize = 160;
    private const float FramedPortraitSize = 128;

    /// <summary>
    /// The tabs are made from this array in order, so a tab's index is also the index of its kind.
    /// </summary>
    private static readonly AvatarType[] Kinds = Enum.GetValues<AvatarType>();

    private List<AvatarChoice> _choices = [];
    private AvatarChoice? _selected;

    protected override void OnLoadedFunction()
    {
        Ui.Tabs.Show(Kinds, (tab, kind) =>
        {
            tab.Root.Name = $"{kind}Tab";
            // The key counts from 1 while the enum value may start at 0: value 0 gives
            // "个人装扮key01".
            tab.Title.Key = $"个人装扮key0{(int)kind + 1}";
            tab.Dot.Watch(() => HeadProxy.GetInstance().ExitRedDot(kind));
        });
        Ui.Kinds.Collect();
        // Selected before the handler is added, so loading does not draw the list; OnOpenFunction
        // does that.
        Ui.Kinds.Select(0);
        Ui.Kinds.Changed.Add(_ => ShowKind());
        Ui.Use.Clicked.Add(Use);
    }

    protected override void OnOpenFunction()
    {
        foreach (var kind in Kinds)
        {
            // What the player already wears, in any of the kinds, should not be announced as new.
            AvatarChoice.AllOf(kind).Find(choice => choice.IsInUse)?.MarkSeen();
        }

        ShowKind();
        // Redraws each second because the time left and the ownership can change while the view is
        // open. The list need not be rebuilt for that, as each choice works these out when read.
        OpenScope.EverySecond(ShowChoices);
    }

    protected override void RefreshLocalizationFunction() => ShowChoices();

    private void ShowKind()
    {
        var kind = Kinds[Ui.Kinds.Selected];
        Ui.Shelf.Columns = kind == AvatarType.TitleFrame ? 2 : 4;
        Ui.Shelf.Cell = new Vector2(0, CellHeight);
        Ui.List.Offset = Vector2.Zero;
        _choices = AvatarChoice.AllOf(kind);
        Select(_choices.Find(choice => choice.IsInUse));
    }

    private void Select(AvatarChoice? choice)
    {
        _selected = choice;
        // Marked before the redraw, so the item's dot disappears with the same click.
        choice?.MarkSeen();
        ShowChoices();
    }

    private void Use()
    {
        _selected?.Use();
        ShowChoices();
        Ui.Head.Bump();
    }

    private void ShowChoices()
    {
        Ui.Items.Show(_choices, ShowItem);
        var look = _selected?.TryOn() ?? PlayerLook.Own;
        // A title frame is not part of the look, so TryOn returns the plain look for it and the
        // plate needs its own choice: the selected frame, or else the one in use.
        var titleFrame = _selected is { Kind: AvatarType.TitleFrame } ? _selected.Id : PlayerInfoProxy.GetInstance().TitleFrameID;
        Ui.Head.Show(look, withVipBadge: _selected?.Kind != AvatarType.HeadFrame);
        Ui.PlayerName.Show(look);
        Ui.Plate.Show(titleFrame, Player.GetInstance().GetCurrentFCV());
        Ui.ItemName.Text = _selected?.Name ?? "";
        Ui.Obtain.Text = _selected?.HowToObtain ?? "";
        // The order matters: an avatar in use says so even if it is no longer owned. The null at
        // the end means there is no reason to rest.
        Ui.Use.RestsFor(_selected switch
        {
            null => "rest_choose",
            { IsInUse: true } => "prop_in_use",
            { IsOwned: false } => "prop_not_owned",
            _ => null,
        });
        Ui.Use.Key = _selected is { IsInUse: true } ? "avatar_in_use" : "个人装扮按钮key01";
    }

    private void ShowItem(UISettingCustomComponents.Item item, AvatarChoice choice)
    {
        var isPortrait = choice.Kind is AvatarType.HeadIcon or AvatarType.HeadFrame;
        item.Root.Name = "Avatar" + choice.Id;
        // Set rather than Add, because this runs with every redraw and handlers would otherwise
        // pile up.
        item.Root.Clicked.Set(() => Select(choice));
        item.Head.Active = isPortrait;
        item.Head.Size = new Vector2(choice.Kind == AvatarType.HeadIcon ? PortraitSize : FramedPortraitSize);
        item.Head.Show(choice.TryOn(), withVipBadge: false);
        item.Head.Grey = !choice.IsOwned && choice.Kind == AvatarType.HeadIcon;
        UIHelper.SetImage(item.Icon, isPortrait ? null : choice.Row?.assetName);
        // Records compare by value, so the mark does not depend on both being the same object.
        item.Selected.Active = choice == _selected;
        item.Padlock.Active = !choice.IsOwned;
        item.InUse.Active = choice.IsInUse;
        item.Dot.ActiveValue = choice.IsUnseen;
    }
}
