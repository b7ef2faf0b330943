/*
 * Numbers the socket gem operations from 1, so the default value 0 names none.
 */
namespace Game.Growth;

public enum eSocketGemOperation
{
    OpenView = 1,
    Intensify = 2,
}
