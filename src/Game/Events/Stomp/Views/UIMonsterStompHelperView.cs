namespace Game.Events.Stomp;

/// <summary>The rules of the stomp game.</summary>
public sealed class UIMonsterStompHelperView : UIBaseView<UIMonsterStompHelperComponents>;
