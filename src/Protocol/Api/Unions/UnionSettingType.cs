/*
 * Name is 0, so an unset value reads as Name.
 */
namespace Protocol;

/// <summary>What "modunionnotice" changes.</summary>
public enum UnionSettingType
{
    Name = 0,
    Icon = 1,
    Notice = 2,
    Condition = 3,
    Add = 4,
}
