/*
 * Lets code that holds a set of progress systems reach its relics.
 */
namespace Game.Battle;

public partial interface IProgressSystems
{
    RemainSystem Remain { get; }
}
