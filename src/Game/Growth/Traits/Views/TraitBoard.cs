/*
 * Draws trait slots and combo badges, either for the slots in use or for a saved set. Both public
 * ways in hand their slots, with matching level and count functions, to the private Show. A null
 * tap action makes the board read-only: the padlocks are hidden and the cards take no click. Flip
 * only animates, so the new traits must be shown before it runs.
 */
namespace Game.Growth;

/// <summary>A set of trait slots under the badges of its combos.</summary>
public sealed class TraitBoard : Column
{
    private const float FlipSeconds = 0.2f;
    private const float FlipDelay = 0.05f;

    private TraitBoardComponents Parts => field ??= TraitBoardComponents.Bind(this);

    private static TraitProxy Store => TraitProxy.GetInstance();

    /// <summary>Shows the slots in use, which a tap locks or frees.</summary>
    public void Show(Action<int> onTap) => Show(Store.GetData(), UITraitHelper.GetComboLv, Store.GetComboCount, onTap);

    public void ShowSaved(int saveID) => Show(
        Store.SavedSets[saveID],
        comboID => UITraitHelper.GetSaveComboLv(comboID, saveID),
        comboID => Store.GetSaveComboCount(comboID, saveID),
        onTap: null);

    /// <summary>Turns over the cards that a roll has changed.</summary>
    public void Flip()
    {
        // Locked slots keep their trait in a roll, so only the others turn.
        foreach (var (index, _) in Store.GetData().Index().Where(slot => !slot.Item.IsLock))
        {
            var card = Parts.Slots[index].Root;
            // Stops a turn still running from an earlier roll before the scale is set back to
            // flat.
            Tween.KillAll(card);
            card.LocalScale = new Vector2(1, 0);
            // The delay follows the slot index, so slot 3 starts after 0.15 seconds even if the
            // slots before it are locked.
            card.TweenScale(1, FlipSeconds).WithDelay(index * FlipDelay).WithEase(Ease.OutBack).Unscaled();
        }
    }

    private static void ShowSlot(TraitBoardComponents.Slot card, RTSTraitItem? slot, Action? onTap)
    {
        // An empty slot looks up ID 0, and the fallbacks below stand in when no row is found.
        var trait = Rows<TraitTableData>.Find(slot?.TraitID ?? 0);
        card.Grade.Show(trait?.Grade ?? "ui-slot-empty");
        card.Letter.Text = trait?.GradeLetter ?? "";
        card.Words.Text = trait?.Text ?? Localization.Format("特征显示空");
        card.Mark.Show(Rows<TraitCombo>.Find(slot?.ComboID ?? 0)?.ComboIcon);
        card.Padlock.Active = slot != null && onTap != null;
        (card.Padlock.Alpha, card.Held.Active) = slot is { IsLock: true } ? (1, true) : (0.2f, false);
        card.Root.Clicked.Set(card.Padlock.Active ? onTap : null);
    }

    private void Show(KwdList<RTSTraitItem> slots, Func<int, int> levelOf, Func<int, int> countOf, Action<int>? onTap)
    {
        Parts.Combos.Show(Rows<TraitCombo>.All, (badge, combo) =>
        {
            // A combo that no slot carries has level -1, which is shown as 0.
            var (level, count) = (Math.Max(0, levelOf(combo.ID)), countOf(combo.ID));
            badge.Icon.Show(combo.ComboIcon);
            (badge.Icon.Grey, badge.Glow.Active) = (level == 0, level > 0);
            badge.Level.Format("特性组合等级key", level);
            // With a count of 2, pips 1 and 2 are lit and the rest stay dim.
            badge.Pips.Show([.. Enumerable.Range(1, TraitProxy.SlotCount)], (pip, number) =>
                pip.Root.Color = Theme.ColorOf(number <= count ? "chosen" : "plum-2"));
        });
        Parts.Slots.Show([.. Enumerable.Range(0, TraitProxy.SlotCount)], (card, index) =>
        {
            card.Root.Name = $"Trait{index}";
            // A set shorter than the board yields null here, which draws an empty card.
            ShowSlot(card, slots.ElementAtOrDefault(index), onTap is null ? null : () => onTap(index));
        });
    }
}
