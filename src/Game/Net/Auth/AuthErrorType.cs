/*
 * Sorts sign-in outcomes; FacebookSignIn uses Cancel to single out cancelled attempts.
 */
namespace ZubrTool;

public enum AuthErrorType
{
    Success = 0,
    Cancel = 1,
    Error = 2,
}
