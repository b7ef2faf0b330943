namespace Game.Events.Fair;

/// <summary>When an extra of the special hero is offered.</summary>
public enum eActivityTheme_SystemOpenCondition
{
    NotOpen,
    DefaultOpen,
    OpenTogetherWithSpecialRole,
}
