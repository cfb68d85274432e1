// What the game calls in its loader. Texts are addresses of UTF-8 text that ends in a zero byte.
// Every call but `local_callback` returns at once; `local_callback` suspends the game until the answer is ready.

// --- the window port glue
@external("env", "js_helpers_init") export declare function js_helpers_init(): void;
@external("env", "create_global") export declare function create_global(name: usize, address: usize, type: usize): void;
@external("env", "set_const") export declare function set_const(scope: usize, name: usize, value: i32): void;
@external("env", "set_const_str") export declare function set_const_str(scope: usize, name: usize, text: usize): void;
@external("env", "set_const_ptr") export declare function set_const_ptr(name: usize, address: usize): void;
@external("env", "local_callback") export declare function local_callback(callbackName: usize, shimName: usize, result: usize, format: usize, args: usize): void;
@external("env", "glue_inventory_changed") export declare function glue_inventory_changed(): void;
@external("env", "glue_queue_notification") export declare function glue_queue_notification(name: usize, a: i32, b: i32, c: i32, d: i32): void;

// --- the system layer; a negative result is the error number with its sign turned
/** Flags: 0 read, 1 write, 2 read and write; 64 create, 512 empty it, 1024 append. Gives a descriptor from 3 on. */
@external("env", "sys_open") export declare function sys_open(path: usize, flags: i32): i32;
@external("env", "sys_read") export declare function sys_read(descriptor: i32, address: usize, length: i32): i32;
@external("env", "sys_write") export declare function sys_write(descriptor: i32, address: usize, length: i32): i32;
@external("env", "sys_close") export declare function sys_close(descriptor: i32): i32;
@external("env", "sys_unlink") export declare function sys_unlink(path: usize): i32;
/** Writes the value with its zero byte, at most `size` bytes; gives its length, or -1 when it is unset. */
@external("env", "sys_getenv") export declare function sys_getenv(name: usize, buffer: usize, size: i32): i32;
/** Milliseconds since 1970. */
@external("env", "sys_time") export declare function sys_time(): f64;
/** One byte of standard input, or -1 at its end. */
@external("env", "sys_stdin") export declare function sys_stdin(): i32;
@external("env", "sys_print") export declare function sys_print(text: usize): void;
/** Ends the program by throwing through it; never returns. */
@external("env", "sys_exit") export declare function sys_exit(status: i32): void;
