namespace Game.Growth;

/// <summary>A set of trait slots under the badges of its combos.</summary>
public sealed class TraitBoard : Column
{
    private const float FlipSeconds = 0.2f;
    private const float FlipDelay = 0.05f;

    private TraitBoardComponents Parts => field ??= TraitBoardComponents.Bind(this);

    /// <summary>Without an action the slots cannot be locked.</summary>
    public void Show(KwdList<RTSTraitItem> slots, Action<RTSTraitItem>? onTap = null)
    {
        Parts.Combos.Show(Rows<TraitCombo>.All, (badge, combo) =>
        {
            var level = combo.LevelIn(slots);
            badge.Icon.Show(combo.ComboIcon);
            (badge.Icon.Grey, badge.Glow.Active) = (level == 0, level > 0);
            badge.Level.Format("特性组合等级key", level);
            badge.Pips.Show([.. Enumerable.Range(1, TraitProxy.SlotCount)], (pip, count) =>
                pip.Root.Color = Theme.ColorOf(count <= combo.CountIn(slots) ? "chosen" : "plum-2"));
        });
        Parts.Slots.Show([.. Enumerable.Range(0, TraitProxy.SlotCount)], (card, index) =>
        {
            card.Root.Name = $"Trait{index}";
            ShowSlot(card, slots.ElementAtOrDefault(index), onTap);
        });
    }

    /// <summary>Turns over the cards that a roll has changed.</summary>
    public void Flip(KwdList<RTSTraitItem> slots)
    {
        foreach (var (index, _) in slots.Index().Where(slot => !slot.Item.IsLock))
        {
            var card = Parts.Slots[index].Root;
            Tween.KillAll(card);
            card.LocalScale = new Vector2(1, 0);
            card.TweenScale(1, FlipSeconds).WithDelay(index * FlipDelay).WithEase(Ease.OutBack).Unscaled();
        }
    }

    private static void ShowSlot(TraitBoardComponents.Slot card, RTSTraitItem? slot, Action<RTSTraitItem>? onTap)
    {
        var trait = Rows<TraitTableData>.Find(slot?.TraitID ?? 0);
        card.Grade.Show(trait?.Grade ?? "ui-slot-empty");
        card.Letter.Text = trait?.GradeLetter ?? "";
        card.Words.Text = trait?.Text ?? Localization.Format("特征显示空");
        card.Mark.Show(Rows<TraitCombo>.Find(slot?.ComboID ?? 0)?.ComboIcon);
        card.Padlock.Active = slot != null && onTap != null;
        (card.Padlock.Alpha, card.Held.Active) = slot is { IsLock: true } ? (1, true) : (0.2f, false);
        card.Root.Clicked.Set(card.Padlock.Active ? () => onTap!(slot!) : null);
    }
}
