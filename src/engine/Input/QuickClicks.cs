/*
 * Keeps a connection of its own to the X server and notes which mouse buttons went down between
 * two frames. Open makes the connection, and Listen subscribes it to raw button presses; if either
 * fails there is no instance. Read has to run once a frame, before Pressed is asked, because it
 * forgets the last frame's presses and then empties the event queue.
 */
using System.Runtime.InteropServices;

namespace Zelk.Engine;

/// <summary>
/// The window library knows only whether a button is down when it looks, so it loses a click that is over before the
/// next frame, as touch pads make them. The X server tells of every press.
/// </summary>
sealed unsafe partial class QuickClicks
{
    const string X11 = "libX11.so.6";
    const string Xi = "libXi.so.6";
    const int AllMasterDevices = 1;
    const int RawButtonPress = 15;
    const int GenericEvent = 35;
    /// <summary>
    /// The size of Xlib's XEvent on 64 bits: 24 longs of 8 bytes.
    /// </summary>
    const int EventSize = 192;

    readonly nint display;
    /// <summary>
    /// Indexed by X button number, which counts from 1.
    /// </summary>
    readonly bool[] pressed = new bool[4];

    QuickClicks(nint display) => this.display = display;

    /// <summary>None where there is no X server to ask.</summary>
    public static QuickClicks? Open()
    {
        // The offsets in Event and Press fit only the 64-bit layout of Xlib's structs.
        if (!OperatingSystem.IsLinux() || nint.Size != 8)
            return null;
        try
        {
            var display = XOpenDisplay(null);
            return display != 0 && Listen(display) ? new QuickClicks(display) : null;
        }
        catch (DllNotFoundException)
        {
            // Either library may be missing; libXi is first needed in Listen.
            return null;
        }
    }

    /// <summary>Takes in what was pressed since the last frame.</summary>
    public void Read()
    {
        Array.Clear(pressed);
        var space = stackalloc byte[EventSize];
        // XNextEvent waits when the queue is empty, which would halt the frame, so it is called
        // only while something is pending.
        while (XPending(display) > 0)
        {
            XNextEvent(display, space);
            var told = (Event*)space;
            // A generic event carries its data apart. Zero from XGetEventData means that none was
            // fetched, so there is nothing to free.
            if (told->Type != GenericEvent || XGetEventData(display, told) == 0)
                continue;
            // Button 4 and above, such as the wheel's, have no slot and are dropped.
            if (told->Kind == RawButtonPress && told->Data->Button < pressed.Length)
                pressed[told->Data->Button] = true;
            // Reached for other kinds of event as well, since data that was fetched must be given
            // back.
            XFreeEventData(display, told);
        }
    }

    /// <summary>1 is left, 2 the middle, 3 right.</summary>
    public bool Pressed(int button) => pressed[button];

    static bool Listen(nint display)
    {
        // The version asked for; the server's answer is written over it.
        var (major, minor) = (2, 2);
        if (XQueryExtension(display, "XInputExtension", out _, out _, out _) == 0 || XIQueryVersion(display, ref major, ref minor) != 0)
            return false;
        // 1 << 15 is 32768, which fits the four bytes that Length states.
        uint bits = 1 << RawButtonPress;
        var mask = new Mask { Device = AllMasterDevices, Length = sizeof(uint), Bits = &bits };
        // Raw events are selected on the root window, so presses over other windows are told too.
        var done = XISelectEvents(display, XDefaultRootWindow(display), &mask, 1);
        // Sends the buffered request now, so that presses before the first Read are not missed.
        XFlush(display);
        return done == 0;
    }

    [LibraryImport(X11, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XOpenDisplay(string? name);

    [LibraryImport(X11)]
    private static partial nint XDefaultRootWindow(nint display);

    [LibraryImport(X11, StringMarshalling = StringMarshalling.Utf8)]
    private static partial int XQueryExtension(nint display, string name, out int code, out int firstEvent, out int firstError);

    [LibraryImport(X11)]
    private static partial int XPending(nint display);

    [LibraryImport(X11)]
    private static partial int XNextEvent(nint display, byte* told);

    [LibraryImport(X11)]
    private static partial int XGetEventData(nint display, Event* told);

    [LibraryImport(X11)]
    private static partial void XFreeEventData(nint display, Event* told);

    [LibraryImport(X11)]
    private static partial int XFlush(nint display);

    [LibraryImport(Xi)]
    private static partial int XIQueryVersion(nint display, ref int major, ref int minor);

    [LibraryImport(Xi)]
    private static partial int XISelectEvents(nint display, nint window, Mask* masks, int count);

    [StructLayout(LayoutKind.Sequential)]
    struct Mask
    {
        public int Device;
        public int Length;
        public uint* Bits;
    }

    [StructLayout(LayoutKind.Explicit)]
    struct Event
    {
        [FieldOffset(0)]
        public int Type;

        [FieldOffset(36)]
        public int Kind;

        /// <summary>
        /// Holds only between XGetEventData and XFreeEventData.
        /// </summary>
        [FieldOffset(48)]
        public Press* Data;
    }

    [StructLayout(LayoutKind.Explicit)]
    struct Press
    {
        [FieldOffset(56)]
        public int Button;
    }
}
