/*
 * Numbers by which UrbanItem chooses the logic of an item. They are compared with stored records,
 * so a changed number would no longer match them.
 */
namespace Game.Modes.Urban;

/// <summary>The kinds of map item. The numbers stand in "war_item" and in saves.</summary>
public static class UrbanItemLogicType
{
    public const int NormalMonster = 1;
    public const int SpecilMonster = 2;
    public const int ChooseBuff = 101;
    public const int SmallTreasure = 102;
    public const int BigTreasure = 103;
    public const int Reborn = 201;
    public const int KeyForOneDoor = 202;
    public const int LockDoorForOneKey = 203;
    public const int Portal = 204;
    public const int Observatory = 205;
    public const int Boom = 206;
    public const int FireExtinguisher = 207;
    public const int Burning = 208;
    public const int OnlyShowUI = 998;
    /// <summary>
    /// UrbanItem has no case for this kind, so it gets no logic and triggering it does nothing.
    /// </summary>
    public const int EmptyLogic = 999;
}
