namespace Desktop;

/// <summary>The command line asks for something that cannot be done; the message is all the user needs.</summary>
internal sealed class UsageException(string message) : Exception(message);
