namespace Game.Battle;

/// <summary>A single battle that a mode hands to the main play state, and the way its result gets back.</summary>
public abstract class BattleContexts
{
    public int levelID { get; set; }

    /// <summary>The judge code that the battle ended with.</summary>
    public int judge { get; set; }

    /// <summary>The thing on the mode's map that started the fight.</summary>
    public int articleID { get; set; }

    public List<int> chooseRoles { get; set; } = [];
}
