namespace Game.Growth;

/// <summary>The cell of one ring in a list.</summary>
public sealed class UIRingItemView : Button
{
    private UIRingItemComponents Parts => field ??= UIRingItemComponents.Bind(this);

    /// <summary>"+3", the word for the top, or nothing for a ring that was never enhanced.</summary>
    public static string EnhancementText(RTSRingItemData ring) =>
        ring.EnhancementLv >= SystemsManager.GetInstance().ringSystem.EnhancementMaxLevel
            ? Localization.Format("UIKey_Ring_MainMaxLv")
            : ring.EnhancementLv > 0 ? $"+{ring.EnhancementLv}" : "";

    public void Show(RTSRingItemData ring, bool isChosen)
    {
        Name = $"Ring{ring.InstanceID}";
        Parts.Frame.Show("ui-item-" + ItemCard.QualityName(ring.Row?.quality ?? 1));
        Parts.Icon.Show(ring.Row?.icon ?? "icon-ring");
        Parts.Level.Text = UIHelper.FormatLevel(ring.Lv);
        Parts.Enhanced.Text = EnhancementText(ring);
        Parts.Enhanced.Color = ring.EnhancementLv < SystemsManager.GetInstance().ringSystem.EnhancementMaxLevel
            ? Color.White
            : Theme.ColorOf("text-gold");
        Parts.Worn.Active = ring.InstanceID == RingProxy.GetInstance().CurrentRingInstanceID;
        Parts.Chosen.Active = isChosen;
    }
}
