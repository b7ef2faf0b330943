namespace Game.Growth;

/// <summary>What the worn skin gives by its stars, and what the stage gives now and after the next step.</summary>
public sealed class WingBonuses : Column
{
    private WingBonusesComponents Parts => field ??= WingBonusesComponents.Bind(this);

    public void Refresh()
    {
        var worn = Rows<WingAvatarTableData>.Get(WingProxy.GetInstance().AvatarID);
        var bonus = WingSkins.Describe(worn).Bonus;
        Parts.Skin.Active = !worn.IsFree;
        Parts.SkinBonus.Show(bonus.AttributeID, bonus.Value);
        Parts.Lines.Show(SystemsManager.GetInstance().wingSystem.BonusesNowAndNext(), static (line, stage) =>
            line.Root.Show(stage.AttributeID, stage.Now, stage.Next, isTop: stage.Next is null));
    }
}
