namespace Game.Flow;

/// <summary>
/// A state that replaces the main level while the player is inside a feature with a scene of its own. The state knows the ways in
/// and out; the feature supplies the rest from a start step: <c>GameControl.State&lt;GameMining&gt;().Scene = this</c>.
/// </summary>
public abstract class ModeState(int id, GameControl owner) : GameState(id, owner)
{
    public IModeScene? Scene { get; set; }

    /// <summary>Listens, in the scope of the main level, for the messages that lead here, and sends the level on its way.</summary>
    public abstract void ListenForEntry(GameLevel level);

    public override void Update(GameControl owner) => Scene?.Update();

    protected override void Enter(object? parameter) => Scene?.Open(parameter);

    /// <summary>No screen of a mode outlives the stay.</summary>
    protected override void Leave()
    {
        Scene?.Close();
        GameLevel.CloseView();
    }

    /// <summary>Tells the player that the event is over, and takes them to the main level once they have read it.</summary>
    protected void ShowEndNotice() => UIManager.GetInstance().Open<UICommonPopupTipsView>(
        new UICommonPopupTipsModel("通用key提示", "活动结束提示文本", onAccept: _ => Request(GameConstants.GAME_STATE_LEVEL)));
}
