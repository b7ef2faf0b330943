/*
 * Names the two states a season pass reports through its StateChanged message.
 */
namespace Game.Meta;

public enum PassState
{
    CLOSE,
    START,
}
