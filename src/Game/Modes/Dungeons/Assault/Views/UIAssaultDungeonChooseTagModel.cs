namespace Game.Modes.Dungeons;

public sealed class UIAssaultDungeonChooseTagModel(Action? settlementFun = null) : UIModel
{
    /// <summary>Lets go of the won fight that waits behind the screen.</summary>
    public Action? SettlementFun { get; } = settlementFun;
}
