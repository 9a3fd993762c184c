using Tmds.DBus.Protocol;

namespace Zelk.Engine;

/// <summary>Desktops darken the screen of who only watches a film or holds a gamepad. They can be asked not to.</summary>
static class Wakefulness
{
    const string Desktop = "org.freedesktop.ScreenSaver";

    // The wish holds for as long as this is open.
    static DBusConnection? connection;

    public static async Task Ask(string program)
    {
        if (connection is not null || DBusAddress.Session is not { } address)
            return;
        connection = new DBusConnection(address);
        try
        {
            await connection.ConnectAsync();
            await connection.CallMethodAsync(Wish(connection, program));
        }
        catch (DBusExceptionBase e)
        {
            Log.Detail($"The screen may go dark: {e.Message}");
        }
    }

    static MessageBuffer Wish(DBusConnection connection, string program)
    {
        using var writer = connection.GetMessageWriter();
        writer.WriteMethodCallHeader(Desktop, "/org/freedesktop/ScreenSaver", Desktop, "Inhibit", "ss");
        writer.WriteString(program);
        writer.WriteString("A game is being played.");
        return writer.CreateMessage();
    }
}
