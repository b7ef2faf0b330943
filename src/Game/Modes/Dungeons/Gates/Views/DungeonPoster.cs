namespace Game.Modes.Dungeons;

/// <summary>A dungeon at a glance: its street, what is attacked there, and the keys to it.</summary>
public sealed class DungeonPoster : Widget
{
    private DungeonPosterComponents Parts => field ??= DungeonPosterComponents.Bind(this);

    /// <summary>Dresses an enter button: green with a key, blue for a key on offer, grey with neither.</summary>
    public static void ShowEnter(Button button, DungeonType type)
    {
        AdProxy.GetInstance().ReachUpperLimit_TodayPlayTimes(type.AdID, out var left);
        button.Show(type.CanEnter ? "ui-btn-confirm" : type.OffersKey ? "ui-btn-secondary" : "ui-btn-disabled");
        button.Caption.Format(type.OffersKey ? "gate_free_key" : "副本界面文字key05", left);
    }

    public void Show(DungeonType type, string target, string loot)
    {
        Parts.Sky.Color = Theme.ColorOf(type.Sky);
        Parts.Far.Show($"land{type.Land}-1-far");
        Parts.Near.Show($"land{type.Land}-2-mid");
        Parts.Target.Show(target);
        Parts.Loot.Show(loot);
        UIHelper.SetCoinIcon(Parts.KeyIcon, type.TicketID);
        Parts.Keys.Text = $"{type.Keys}/{KeyData.GetMaxFreeCount(type.TicketID)}";
    }
}
