namespace Game.Battle;

/// <summary>Makes, finds and removes the units of the running level.</summary>
public interface ISpriteHelper
{
    /// <summary>Builds and announces the unit of a "sprite_new" row; null when the row names no kind of unit.</summary>
    BaseSprite? GenerateSprite(int tableID);

    void RemoveSprite(int sprID);

    bool HasSprite(int sprID);

    BaseSprite? GetSprite(int sprID);

    /// <summary>The unit whose root is that very node.</summary>
    BaseSprite? GetSprite(Node go);

    T? GetSprite<T>(int sprID)
        where T : BaseSprite;

    NewestFirst<BaseSprite> GetAllSprites();

    IEnumerable<MonsterSprite> GetMonsters();

    /// <summary>The size of a type's group; the enemy camp is a group too.</summary>
    int GetCount(int sprType);

    NewestFirst<int> GetSpriteIDs(int sprType);

    void Release();
}
