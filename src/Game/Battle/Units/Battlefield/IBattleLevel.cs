namespace Game.Battle;

/// <summary>All that units know of the level they fight in.</summary>
public interface IBattleLevel
{
    /// <summary>The unit of the role that is fighting.</summary>
    RoleSprite? Role { get; }

    int EpisodeID { get; }

    /// <summary>One of the LEVEL_TYPE constants; 0 when the level has no row.</summary>
    int LevelType { get; }

    int AreaIndex { get; }

    float AreaMiddle { get; }

    bool IsBossArea { get; }

    /// <summary>The place of the fighting role in a team whose roles fight in turn; null when one role fights alone.</summary>
    int? TeamQueueIndex { get; }

    /// <summary>The part of the field that the camera shows.</summary>
    Rect View { get; }

    /// <summary>The light of the land, multiplied onto every figure.</summary>
    Color FigureTint { get; }

    /// <summary>Remembers the cool-downs of a falling role for the next one in the queue.</summary>
    void ExtendSkillCD(SkillManager skills);

    IBuilding? GetBuilding(int tableId);

    Node? GetCameraDummy(string name);

    Vector2 GetCameraDummyPos(string name, bool mirror);

    /// <summary>Shakes the camera by that many design pixels.</summary>
    void Shake(float duration, float strength);
}
