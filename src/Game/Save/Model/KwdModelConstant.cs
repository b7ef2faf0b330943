/*
 * Holds the path separator and the operation codes, whose numeric order ModelDataObserver.Update
 * relies on.
 */
namespace Game.Save;

public static class KwdModelConstant
{
    public const string MODEL_PATH_SEPARATOR = ".";
    public const int MODEL_DATA_ADD = 0;
    public const int MODEL_DATA_UPDATE = 1;
    public const int MODEL_DATA_DELETE = 2;
    public const int MODEL_DATA_CLEAR = 3;
}
