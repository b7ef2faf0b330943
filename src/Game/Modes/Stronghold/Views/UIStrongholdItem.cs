namespace Game.Modes.Stronghold;

/// <summary>An altar's card: who serves there, whether that suits it, and what it yields.</summary>
public sealed class UIStrongholdItem : Widget
{
    private UIStrongholdItemComponents Parts => field ??= UIStrongholdItemComponents.Bind(this);

    public void SetEntity(StrongholdEntity altar)
    {
        var seconds = altar.Coin.StepAt(TimeHelper.GetTimeStamp(true)) / TimeHelper.MillisecondsPerSecond;
        Parts.Troop.ShowRole(altar.Record.Troop);
        Parts.Sign.Show(altar.Row.SignIcon);
        Parts.Title.Text = $"lv.{altar.Record.Level}  {Localization.Format(altar.Row.AltarTitleKey)}";
        Parts.Suits.Format("stronghold_suits", Localization.Format(altar.Row.SignKey));
        Parts.Suits.Color = Verdict(altar, altar.IsSuited);
        Parts.Required.Format("祭坛更换角色适合等级文字", altar.HaveTroop ? $"{altar.TroopLevel}/{altar.Row.LvRequire}" : $"{altar.Row.LvRequire}");
        Parts.Required.Color = Verdict(altar, !altar.HaveDebuff);
        Parts.Output.Format("祭坛属性文字1", seconds, $"{altar.YieldPerStep:0.#}");
        Parts.Capacity.Format("stronghold_capacity", UIHelper.FormatAmount(altar.Capacity.Round()));
    }

    private static Color Verdict(StrongholdEntity altar, bool isMet) =>
        Theme.ColorOf(!altar.HaveTroop ? "text-sub" : isMet ? "text-up" : "text-short");
}
