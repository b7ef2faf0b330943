namespace Game.Battle;

/// <summary>A house of the level's map, as its unit sees it. A house without rooms leaves the members with bodies as they are.</summary>
public interface IBuilding
{
    /// <summary>The box around the standing house.</summary>
    Rect bound { get; }

    Vector2 centerPositon { get; }

    Vector2 BottomCenterPositon { get; }

    /// <summary>Shows a hit worth <paramref name="weight"/> of the maximum HP, of which <paramref name="residue"/> was left.</summary>
    void Drunken(float weight, float residue, bool isCritical);

    void Collapse();

    /// <summary>Names who is told the id of each room that breaks; null when the unit is released.</summary>
    void SetRoomBrokenCallback(Action<int>? callback)
    {
    }

    void SetFractureEnabled(bool enabled)
    {
    }

    void Update()
    {
    }
}
